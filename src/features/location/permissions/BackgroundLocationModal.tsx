import { useEffect, useState } from 'react';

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

const shownKey = 'isFirstTimeBackgroundModal';

async function isWorthAsking(): Promise<boolean> {
  if (await readText(shownKey)) return false;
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
      await writeText(shownKey, 'true');
    };
    offer().catch(report);
  }, []);

  const allow = async () => {
    try {
      if ((await requestBackgroundPermissionUtility()).hasPermissions) braze.requestLocationInitialization();
    } catch (error) {
      report(error);
    }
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
