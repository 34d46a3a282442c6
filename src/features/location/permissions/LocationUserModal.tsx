import { t } from '@/i18n';
import { hasAppSettings } from '@/platform/links';

import { PermissionDialog } from './PermissionDialog';
import { useLocationUser } from './useLocationUser';

const question = {
  title: 'locationUserModal.title',
  description: 'locationUserModal.description',
  action: 'common.allowCurrentLocation',
} as const;

/** How to allow what was refused for good. */
const wayToSettings = {
  title: 'locationUserModal.enablePermissionsInYourSettingsTitle',
  description: 'locationUserModal.enablePermissionsInYourSettingsDescription',
  action: 'common.goToAppSettings',
} as const;

/** Where the app can't open the settings, the customer comes back from there and tries again. */
const wayToBrowserSettings = {
  title: wayToSettings.title,
  description: 'locationUserModal.enablePermissionsInYourBrowserDescription',
  action: question.action,
} as const;

function getTexts(needsSettings: boolean) {
  if (!needsSettings) return question;
  return hasAppSettings ? wayToSettings : wayToBrowserSettings;
}

interface LocationUserModalProps {
  visible: boolean;
  /** Where the customer goes who doesn't answer. Without it, the question stays until its host hides it. */
  onClose?: () => void;
}

/** Asks for the customer's place. */
export function LocationUserModal({ visible, onClose }: LocationUserModalProps) {
  const { running, needsSettings, takePosition, openMap } = useLocationUser();
  const { title, description, action } = getTexts(needsSettings);
  const disabled = running !== undefined;
  return (
    <PermissionDialog
      visible={visible}
      onClose={onClose}
      title={t(title)}
      description={t(description)}
      actions={[
        { text: t(action), onPress: takePosition, disabled, isLoading: running === 'position' },
        { text: t('common.locateMeInMap'), onPress: openMap, disabled, isLoading: running === 'map' },
      ]}
    />
  );
}
