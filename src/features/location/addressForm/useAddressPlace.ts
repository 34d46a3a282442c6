import { type Coordinates, type SelectedLocation } from '@crunvo/records';
import { useState } from 'react';

import { findTypedAddress } from '@/listeners/useListenGeo';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useFetchGoogleAddressFromCoords } from '@/services/geo/hooks';
import { useGeoStore } from '@/stores/useGeoStore';
import { getShippingAddress } from '@/utils/location';

const getStreet = (place: SelectedLocation | undefined) =>
  place?.isStreetUnknown ? undefined : getShippingAddress(place)?.trim();

/** The address that is being edited, if any, where it lies, and what stands there. */
export function useAddressPlace() {
  const { address: edited, location } = useRouteParams('NewAddress');
  const [begun] = useState(() => {
    const { selectedLocation } = useGeoStore.getState();
    const address = edited ?? (location ? undefined : findTypedAddress(selectedLocation));
    return { address, place: address ? undefined : selectedLocation };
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
