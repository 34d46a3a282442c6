import { type Address, type Coordinates, type SelectedLocation } from '@crunvo/records';
import { useEffect } from 'react';

import { events } from '@/analytics';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { isSamePoint } from '@/utils/location';

/** A saved address as the place to be served. */
export const getLocationOfAddress = ({
  lat,
  lng,
  mainStreet,
  id,
  city,
  sector,
  zone,
  country,
}: Address): SelectedLocation => ({
  lat,
  lng,
  place: mainStreet,
  shippingId: id,
  city,
  sector,
  zone,
  countryName: country.name,
});

/** What a customer without an account has typed for a point on the map. */
export function findTypedAddress(point: Coordinates | undefined): Address | undefined {
  const { anonymousShippingAddress: typed } = useShippingAddressStore.getState();
  return !hasAccount(useAuthStore.getState()) && isSamePoint(typed, point) ? typed : undefined;
}

/** Serves the address that the customer selects. */
export function useListenGeo(): void {
  const address = useShippingAddressStore((state) => state.selectedShippingAddress);

  useEffect(() => {
    if (!address) return;
    const { selectedLocation, setSelectedLocation } = useGeoStore.getState();
    const { lat, lng } = address;
    if (!selectedLocation) events.geo.logSetLocation({ lat, lng });
    setSelectedLocation(getLocationOfAddress(address));
  }, [address]);
}
