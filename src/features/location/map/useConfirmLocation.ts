/*
 * Turns the point under the pin into a full location and leads the customer on. confirm looks the
 * point up, and lead then either hands the location to the address form or serves there at once
 * and leaves the map. Nothing is stored or opened before the lookup succeeds.
 */
import { type SelectedLocation } from '@crunvo/records';
import { StackActions, useNavigation } from '@react-navigation/native';
import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { getPlaceUtility } from '@/utils/location';

import { serveAt } from './serveAt';
import { getPlaceText, type PointOnMap } from './usePlaceAtCentre';
import { canOmitDetails, getWayOn } from './wayOn';

/** The record of a point. Without a text of its own it is called what stands there. */
async function buildLocation(
  { latitude, longitude, text }: PointOnMap,
  searchedPlace: string | undefined,
): Promise<SelectedLocation> {
  // Needed even when the text is known, since city, sector and zone come from here.
  const found = await getPlaceUtility({ lat: latitude, lng: longitude });
  // An empty text, as at a start without a name, falls back as well.
  const place = text || getPlaceText(found);
  return {
    lat: latitude,
    lng: longitude,
    latDelta: 0.005,
    lngDelta: 0.005,
    place,
    formattedAddress: place,
    isStreetUnknown: found.isStreetUnknown && place !== searchedPlace,
    city: found.city,
    cityName: found.city.name,
    sector: found.sector,
    zone: found.zone,
    countryName: found.countryName,
  };
}

/** Takes the point for which the customer came to the map, and leads on. */
export function useConfirmLocation() {
  const navigation = useNavigation();
  const { comingFrom, method, address, googlePlace, shouldPopOut, shouldGoBack, canSetLocationAndShipping } =
    useRouteParams('ChooseLocationMap');
  const { running, run } = useOneAtATime<'confirmation'>();

  const closeMapAndWayThere = () => {
    // Without an account, the list of addresses has none to show.
    const isOverList = navigation.getState()?.routes.at(-3)?.name === 'AddressList';
    // With the routes Home, AddressList, another screen and the map, at(-3) is AddressList, and
    // popping three leads to Home.
    navigation.dispatch(StackActions.pop(isOverList ? 3 : 2));
  };

  const lead = (location: SelectedLocation) => {
    const wayOn = getWayOn({ isRegistered: hasAccount(useAuthStore.getState()), comingFrom, method });
    // The form gets the location as a param; serveAt isn't called on this way.
    if (wayOn === 'address form') {
      navigation.navigate('NewAddress', {
        method,
        address,
        comingFrom,
        location,
        shouldPopOut,
        shouldGoBack,
        canSetLocationAndShipping,
        showOmit: canOmitDetails(comingFrom),
      });
      return;
    }
    // Comes before leaving, so the screen returned to finds the new point.
    serveAt(location);
    if (wayOn === 'two screens back') closeMapAndWayThere();
    else navigation.goBack();
  };

  const confirm = async (point: PointOnMap) => {
    // A failed lookup becomes undefined, so the focus check below silences the toast too.
    const location = await buildLocation(point, googlePlace).catch(() => undefined);
    // Whoever has left the map meanwhile has changed their mind.
    if (!navigation.isFocused()) return;
    if (location) lead(location);
    else Toast.show({ type: 'error', text1: t('errors.geo') });
  };

  return {
    isConfirming: running !== undefined,
    confirm: (point: PointOnMap) => run('confirmation', () => confirm(point)),
  };
}
