import { type SelectedLocation } from '@crunvo/records';

import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

/** Delivers to a point on the map from now on, and to no saved address. */
export function serveAt(location: SelectedLocation): void {
  useGeoStore.setState({ selectedLocation: location, pointOnMap: location });
  useShippingAddressStore.getState().setSelectedShippingAddress(undefined);
}
