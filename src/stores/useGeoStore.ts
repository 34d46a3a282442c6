import { type SelectedLocation } from '@crunvo/records';

import { createFieldStore } from './createFieldStore';

export interface GeoState {
  /** The served location: the device's position, a point on the map, or a saved address. */
  selectedLocation: SelectedLocation | undefined;
  /** Placed on the map by hand. Deliveries go there until the customer says something else. */
  pointOnMap: SelectedLocation | undefined;
  /** What the app has selected by itself, like the place where the phone finds itself. Nobody has moved by that. */
  foundLocation: SelectedLocation | undefined;
  selectedLocationError: Error | string;
  /** A link that needs a place asks for the location dialog. */
  isLocationUserModalVisible: boolean;
  permissionsGranted: boolean;
}

export const defaultValues: GeoState = {
  selectedLocation: undefined,
  pointOnMap: undefined,
  foundLocation: undefined,
  selectedLocationError: '',
  isLocationUserModalVisible: false,
  permissionsGranted: false,
};

/** The phone may be located, and has neither been found nor failed yet. */
export const isBeingLocated = ({ permissionsGranted, selectedLocation, selectedLocationError }: GeoState) =>
  permissionsGranted && !selectedLocation && !selectedLocationError;

/** Only the customer can say where they are, and has to be asked. */
export const isPlaceMissing = ({ permissionsGranted, selectedLocation }: GeoState) =>
  !permissionsGranted && !selectedLocation;

export const useGeoStore = createFieldStore(defaultValues, (set) => ({ reset: () => set(defaultValues) }));
