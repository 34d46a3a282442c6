import { useImperativeHandle, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import GoogleMap, { PROVIDER_GOOGLE } from 'react-native-maps';

import { type MapViewProps } from './types';

const glide = 600;

/** A map to look at and to move. */
export function MapView({
  ref,
  initialRegion,
  onRegionChangeStart,
  onRegionChangeComplete,
  showsCustomer,
  onPressIn,
  onPressOut,
  isTouchable = true,
  style,
}: MapViewProps) {
  const map = useRef<GoogleMap>(null);
  useImperativeHandle(ref, () => ({
    animateToRegion: (region) => map.current?.animateToRegion(region, glide),
  }));

  const endPress = ({ nativeEvent }: GestureResponderEvent) => {
    if (nativeEvent.touches.length === 0) onPressOut?.();
  };

  return (
    <View
      style={style}
      pointerEvents={isTouchable ? 'auto' : 'none'}
      onTouchStart={onPressIn}
      onTouchEnd={endPress}
      onTouchCancel={endPress}
    >
      <GoogleMap
        ref={map}
        style={StyleSheet.absoluteFill}
        provider={PROVIDER_GOOGLE}
        initialRegion={initialRegion}
        onRegionChangeStart={onRegionChangeStart}
        onRegionChangeComplete={onRegionChangeComplete}
        showsUserLocation={showsCustomer}
        showsMyLocationButton={false}
        toolbarEnabled={false}
        rotateEnabled={false}
        pitchEnabled={false}
      />
    </View>
  );
}
