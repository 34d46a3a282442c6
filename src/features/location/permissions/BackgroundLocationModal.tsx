/*
 * Offers location access in the background through a dialog. When mounted, the component checks
 * whether the offer makes sense, shows it and stores a mark that prevents the next one. Errors on
 * the way are reported and not shown.
 */
import { useEffect, useState } from 'react';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { braze } from '@/platform/eventSinks';
import { readText, writeText } from '@/platform/storage';
import {
  getBackgroundPermissionStatusUtility,
  getPermissionStatusUtility,
  requestBackgroundPermissionUtility,
} from '@/utils/location';
import { notify } from '@/utils/notify';

import { PermissionDialog } from './PermissionDialog';

const { BACKGROUND_LOCATION_OFFERED } = CONSTANTS.STORAGE;

async function isWorthAsking(): Promise<boolean> {
  // Without the ordinary permission the answer is no, but no mark is stored, so a later mount can
  // still make the offer.
  if (await readText(BACKGROUND_LOCATION_OFFERED)) return false;
  if (!(await getPermissionStatusUtility()).granted) return false;
  return !(await getBackgroundPermissionStatusUtility()).granted;
}

const report = (error: unknown) => notify(error, 'Background location', 'Location permissions');

/** Offers news of restaurants nearby, once for each installation. */
export function BackgroundLocationModal() {
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    const offer = async () => {
      if (!(await isWorthAsking())) return;
      setIsVisible(true);
      // Written as soon as the dialog is shown, whatever the customer answers.
      await writeText(BACKGROUND_LOCATION_OFFERED, 'true');
    };
    offer().catch(report);
  }, []);

  const allow = async () => {
    try {
      if ((await requestBackgroundPermissionUtility()).hasPermissions) braze.requestLocationInitialization();
    } catch (error) {
      report(error);
    }
    // Reached after a refusal or an error too, so the dialog closes either way.
    setIsVisible(false);
  };

  return (
    <PermissionDialog
      visible={isVisible}
      title={t('backgroundLocationModal.title')}
      description={t('backgroundLocationModal.description')}
      actions={[
        { text: t('common.allowBackgroundLocation'), onPress: () => void allow() },
        { text: t('common.continueWithCurrentLocation'), onPress: () => setIsVisible(false) },
      ]}
    />
  );
}
