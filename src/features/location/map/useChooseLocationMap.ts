/*
 * Keeps the state of the map screen and turns touches, the device's position, search results and
 * the confirmation into handlers. The app moves the map only through glide; the map then reports
 * where it rests, and onRegionChange passes that centre on to usePlaceAtCentre, which names it and
 * checks coverage. The position arrives late, so each newer action raises the wish counter and
 * thereby cancels it.
 */
import { type AutocompleteResult, type PlaceDetails } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useRef, useState } from 'react';

import { logUseMyLocationUtility } from '@/analytics';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { type MapHandle, type MapRegion } from '@/platform/places/map';
import { useGeoStore } from '@/stores/useGeoStore';
import { showError } from '@/stores/useGlobalStore';
import { getRegionByCoordsUtility } from '@/utils/location';

import { getCurrentPositionHelper } from './getCurrentPositionHelper';
import { getMapCountry } from './mapCountry';
import { useConfirmLocation } from './useConfirmLocation';
import { usePlaceAtCentre } from './usePlaceAtCentre';

/** Where the map opens: at the given point, where the customer is served now, or in the capital. */
function useStartRegion(): MapRegion {
  const { latitude, longitude } = useRouteParams('ChooseLocationMap');
  // Worked out once, so a change in the store doesn't move the start. The fallback is ??, so a
  // latitude of 0 counts as given.
  const [region] = useState(() => {
    const { lat, lng } = useGeoStore.getState().selectedLocation ?? {};
    return getRegionByCoordsUtility(latitude ?? lat, longitude ?? lng, getMapCountry().code);
  });
  return region;
}

/** A map that moves under a pin. */
export function useChooseLocationMap(map: RefObject<MapHandle | null>) {
  const navigation = useNavigation();
  const startRegion = useStartRegion();
  const centre = usePlaceAtCentre(startRegion);
  const { isConfirming, confirm } = useConfirmLocation();
  const { running, run } = useOneAtATime<'position'>();
  const [isSearching, setIsSearching] = useState(false);
  const [isMoving, setIsMoving] = useState(false);
  /** Who has lifted the pin. The customer lets it down with the finger, the app when the map rests. */
  const [pinHolder, setPinHolder] = useState<'customer' | 'app'>();
  /** Counts what the customer does with the map: an answer that comes after something newer is dropped. */
  const wish = useRef(0);

  const onMapHold = () => {
    wish.current += 1;
    setPinHolder('customer');
  };
  const onMapRelease = () => setPinHolder(undefined);

  // The app's hold on the pin ends in onRegionChange. A position close by moves the map without
  // lifting the pin.
  const glide = (region: MapRegion, liftsPin = true) => {
    if (liftsPin) setPinHolder('app');
    map.current?.animateToRegion(region);
  };

  const onRegionChange = (region: MapRegion) => {
    setIsMoving(false);
    // A finger still on the map keeps the pin up.
    if (pinHolder === 'app') onMapRelease();
    void centre.rest(region);
  };

  const goToPosition = async () => {
    // If the counter stood at 3, this search is 4. A touch makes it 5, and the answer to 4 is
    // dropped, errors included.
    const mine = (wish.current += 1);
    const isStillWanted = () => wish.current === mine && navigation.isFocused();
    const { latitude, longitude } = centre.region.current;
    try {
      const found = await getCurrentPositionHelper({ lat: latitude, lng: longitude });
      if (!isStillWanted()) return;
      if (found.countryCode !== getMapCountry().code) {
        showError({
          title: t('errors.countryError').toUpperCase(),
          description: t('errors.countryErrorInfo'),
        });
        return;
      }
      glide(found.region, found.holdOnMap);
      logUseMyLocationUtility();
    } catch {
      if (isStillWanted()) showError({ title: t('errors.geo') });
    }
  };

  const onPressOptionSearcher = (_place: AutocompleteResult, details: PlaceDetails | undefined) => {
    // Without details there is nowhere to go, and the search stays open.
    if (!details || !map.current) return;
    wish.current += 1;
    const { lat, lng } = details.geometry.location;
    setIsSearching(false);
    // Keeps the current deltas and so the zoom, whereas the device's position comes with its own.
    glide({ ...centre.region.current, latitude: lat, longitude: lng });
  };

  const onPressChooseLocation = () => {
    // A position still on its way must not move the map during the confirmation.
    wish.current += 1;
    confirm(centre.getPoint());
  };

  return {
    startRegion,
    placeText: centre.placeText,
    isOutOfCoverage: centre.isOutOfCoverage,
    isMoving,
    isPinLifted: pinHolder !== undefined,
    isSearching,
    isLocating: running !== undefined,
    isConfirming,
    setIsSearching,
    onMapHold,
    onMapRelease,
    onRegionChangeStart: () => setIsMoving(true),
    onRegionChange,
    onPressCurrentPlace: () => run('position', goToPosition),
    onPressOptionSearcher,
    onPressChooseLocation,
  };
}
