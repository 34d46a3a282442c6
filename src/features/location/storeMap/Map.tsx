import { type Store } from '@crunvo/records';
import { type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { type MapHandle, type MapRegion, MapView, type MapViewProps, pinSize } from '@/platform/places/map';
import { $palette } from '@/styles/palette';

import { PinShape } from '../map/PinShape';

const StorePin = ({ isActive }: { isActive: boolean }) => (
  <View style={pinSize}>
    {/* Of two drawings side by side, a browser's map would lift the first above the second. */}
    <View>
      <PinShape color={isActive ? $palette.red1 : $palette.black2} />
    </View>
    <View style={styles.burger}>
      <Icon name="burger" size={20} color={$palette.white} />
    </View>
  </View>
);

interface MapProps {
  ref: Ref<MapHandle>;
  stores: Store[];
  onPressMarker: (store: Store) => void;
  activeStoreId: number | undefined;
  initialRegion: MapRegion;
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
      drawing: <StorePin isActive={storeId === activeStoreId} />,
    }))}
    onPressPin={(id) => {
      const store = stores.find(({ storeId }) => storeId === id);
      if (store) onPressMarker(store);
    }}
    {...mapViewProps}
  />
);

const styles = StyleSheet.create({ burger: { position: 'absolute', top: 11, left: 12 } });
