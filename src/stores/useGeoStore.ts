import { type SelectedLocation } from '@crunvo/records';

import { createFieldStore } from './createFieldStore';

export interface GeoState {
  /** The served location: the device's position, a point on the map, or a saved address. */
  selectedLocation: SelectedLocation | undefined;
  selectedLocationError: Error | string;
  /** A link that needs a place asks for the location dialog. */
  isLocationUserModalVisible: boolean;
  permissionsGranted: boolean;
}

export const defaultValues: GeoState = {
  selectedLocation: undefined,
  selectedLocationError: '',
  isLocationUserModalVisible: false,
  permissionsGranted: false,
};

export const useGeoStore = createFieldStore(defaultValues, (set) => ({ reset: () => set(defaultValues) }));
