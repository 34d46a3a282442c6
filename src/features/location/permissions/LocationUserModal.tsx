import { t } from '@/i18n';

import { PermissionDialog } from './PermissionDialog';
import { useLocationUser } from './useLocationUser';

/** Asks for the customer's place. It stays until its host hides it. */
export function LocationUserModal({ visible }: { visible: boolean }) {
  const { running, needsSettings, takePosition, openMap } = useLocationUser();
  const [title, description, action] = needsSettings
    ? ([
        'locationUserModal.enablePermissionsInYourSettingsTitle',
        'locationUserModal.enablePermissionsInYourSettingsDescription',
        'common.goToAppSettings',
      ] as const)
    : (['locationUserModal.title', 'locationUserModal.description', 'common.allowCurrentLocation'] as const);
  const disabled = running !== undefined;
  return (
    <PermissionDialog
      visible={visible}
      title={t(title)}
      description={t(description)}
      actions={[
        { text: t(action), onPress: takePosition, disabled, isLoading: running === 'position' },
        { text: t('common.locateMeInMap'), onPress: openMap, disabled, isLoading: running === 'map' },
      ]}
    />
  );
}
