import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { hasAppSettings, openAppSettings } from '@/platform/links';
import { useGeoStore } from '@/stores/useGeoStore';
import { showError, useGlobalStore } from '@/stores/useGlobalStore';
import {
  getCurrentLocationUtility,
  getPermissionStatusUtility,
  requestPermissionUtility,
} from '@/utils/location';

type Answer = 'allowed' | 'refused' | 'refused for good';

async function askForPermission(): Promise<Answer> {
  const { granted, canAskAgain } = await getPermissionStatusUtility();
  if (granted) return 'allowed';
  if (!canAskAgain) return 'refused for good';
  return (await requestPermissionUtility()).hasPermissions ? 'allowed' : 'refused';
}

/** The two ways to tell where the food should go: the phone's position, or a point on the map. */
export function useLocationUser() {
  const { navigate } = useNavigation();
  const { running, run } = useOneAtATime<'position' | 'map'>();
  /** The system asks no more: only its settings, or the browser's, can give the permission now. */
  const [needsSettings, setNeedsSettings] = useState(false);
  const { setPermissionsGranted, setSelectedLocationError } = useGeoStore.getState();

  const tellFailure = (error: Error) => {
    setSelectedLocationError(error);
    showError();
  };

  const takePosition = async () => {
    if (needsSettings && hasAppSettings) {
      await openAppSettings();
      setNeedsSettings(false);
      return;
    }
    const answer = await askForPermission();
    setNeedsSettings(answer === 'refused for good');
    if (answer !== 'allowed') return;
    const location = await getCurrentLocationUtility(true);
    // From now on deliveries come here, too.
    useGeoStore.setState({ permissionsGranted: true, pointOnMap: undefined, selectedLocation: location });
  };

  const findStart = async () => {
    if ((await askForPermission()) !== 'allowed') return undefined;
    const { lat, lng } = await getCurrentLocationUtility();
    setPermissionsGranted(true);
    return { latitude: lat, longitude: lng };
  };

  const openMap = async () => {
    // The map is for those, too, whose phone doesn't find itself.
    const start = await findStart().catch(() => undefined);
    // A link that waits for the place covers the app meanwhile, and would cover the map.
    useGlobalStore.getState().setLoading({ show: false });
    navigate('ChooseLocationMap', start);
  };

  return {
    running,
    needsSettings,
    takePosition: () => run('position', () => takePosition().catch(tellFailure)),
    openMap: () => run('map', openMap),
  };
}
