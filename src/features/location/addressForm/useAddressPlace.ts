import { type Coordinates, type SelectedLocation } from '@crunvo/records';
import { useState } from 'react';

import { useRouteParams } from '@/navigation/useRouteParams';
import { useFetchGoogleAddressFromCoords } from '@/services/geo/hooks';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { getShippingAddress } from '@/utils/location';

export const isSamePoint = (one?: Coordinates, other?: Coordinates): boolean =>
  one?.lat === other?.lat && one?.lng === other?.lng;

/** What a customer without an account has typed before, while they are served there. */
function findTypedAddress() {
  const { anonymousShippingAddress: typed } = useShippingAddressStore.getState();
  const isAnonymous = !hasAccount(useAuthStore.getState());
  return isAnonymous && isSamePoint(typed, useGeoStore.getState().selectedLocation) ? typed : undefined;
}

const getStreet = (place: SelectedLocation | undefined) =>
  place?.isStreetUnknown ? undefined : getShippingAddress(place)?.trim();

/** The address that is being edited, if any, where it lies, and what stands there. */
export function useAddressPlace() {
  const { address: edited, location } = useRouteParams('NewAddress');
  const [begun] = useState(() => {
    const address = edited ?? (location ? undefined : findTypedAddress());
    return { address, place: address ? undefined : useGeoStore.getState().selectedLocation };
  });
  const { address } = begun;
  const place = location ?? begun.place;
  const at = place ?? address;
  // An old address may have none.
  const point: Coordinates | undefined =
    at && Number.isFinite(at.lat) && Number.isFinite(at.lng) ? { lat: at.lat, lng: at.lng } : undefined;

  // A saved street that no map knows was typed by the customer, who may have to correct it.
  const { data: found } = useFetchGoogleAddressFromCoords(place ? undefined : point);
  const isStreetTyped = found?.[0]?.address_components.every(({ types }) => !types.includes('route'));
  const street = place ? getStreet(place) : address?.mainStreet;

  return {
    address,
    place,
    point,
    street,
    /** Only the customer can say what the place is called. */
    isStreetUnknown: !street || isStreetTyped === true,
  };
}
