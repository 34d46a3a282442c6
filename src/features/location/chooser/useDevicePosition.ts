import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useGeoStore } from '@/stores/useGeoStore';
import { getCurrentLocationUtility } from '@/utils/location';

import { beginNewAddress } from '../newAddress';

/** Leads to the map where the customer stands, once the app may know that. */
export function useDevicePosition() {
  const navigation = useNavigation();
  const { comingFrom } = useRouteParams('ChangeCatalogueAndAddress');
  const permissionsGranted = useGeoStore((state) => state.permissionsGranted);
  const [isPermissionWanted, setIsPermissionWanted] = useState(false);
  const { running, run } = useOneAtATime<'position'>();

  // The dialog leads to the map as well, and whoever comes back from there has been asked.
  useFocusEffect(useCallback(() => () => setIsPermissionWanted(false), []));

  const openMap = async () => {
    const position = await getCurrentLocationUtility().catch(() => undefined);
    // Finding a position can take long: whoever has gone elsewhere meanwhile stays there.
    if (!navigation.isFocused()) return;
    if (!position) return Toast.show({ type: 'error', text1: t('errors.geo') });
    navigation.navigate('ChooseLocationMap', {
      ...beginNewAddress(comingFrom),
      latitude: position.lat,
      longitude: position.lng,
    });
  };

  return {
    isPermissionAsked: isPermissionWanted && !permissionsGranted,
    isLocating: running !== undefined,
    getLocationAndNavigate: () => {
      setIsPermissionWanted(!permissionsGranted);
      if (permissionsGranted) run('position', openMap);
    },
  };
}
