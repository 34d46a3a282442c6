/*
 * Turns restaurants into pins for MapView and a pressed pin back into its restaurant. The storeId
 * serves as the pin's id in both directions, so it has to be unique in the list.
 */
import { type Store } from '@crunvo/records';
import { type Ref } from 'react';
import { StyleSheet } from 'react-native';

import { type MapHandle, type MapRegion, MapView, type MapViewProps } from '@/platform/places/map';
import { $palette } from '@/styles/palette';

import { IconPin } from '../map/IconPin';

interface MapProps {
  ref: Ref<MapHandle>;
  stores: Store[];
  onPressMarker: (store: Store) => void;
  /**
   * While undefined, no pin is active and all are drawn in the dark colour.
   */
  activeStoreId: number | undefined;
  initialRegion: MapRegion;
  /**
   * Narrowed to two callbacks because the props are spread last and could otherwise replace the
   * pins or their handler.
   */
  mapViewProps: Pick<MapViewProps, 'onRegionChangeComplete' | 'onLoaded'>;
}

/** A map with a pin for each restaurant. */
export const Map = ({ ref, stores, onPressMarker, activeStoreId, initialRegion, mapViewProps }: MapProps) => (
  <MapView
    ref={ref}
    style={StyleSheet.absoluteFill}
    initialRegion={initialRegion}
    loadingColor={$palette.primaryColor}
    pins={stores.map(({ storeId, storeName, latitude, longitude }) => ({
      id: storeId,
      name: storeName,
      latitude,
      longitude,
      isActive: storeId === activeStoreId,
      drawing: <IconPin icon="burger" color={storeId === activeStoreId ? $palette.red1 : $palette.black2} />,
    }))}
    onPressPin={(id) => {
      const store = stores.find(({ storeId }) => storeId === id);
      // An id that is no longer in the list is ignored.
      if (store) onPressMarker(store);
    }}
    {...mapViewProps}
  />
);
