/*
 * Shows a Google map with the app's own drawings as pins. The view around the map hears touches
 * and can shut them out, while the map itself reports its movements and its pins report presses. A
 * parent steers and reads the map through `ref`, whose methods reach the native map at the time
 * they are called.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import GoogleMap, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';

import { type MapPin, type MapViewProps } from './types';

/**
 * In milliseconds, for callers that name no duration.
 */
const glide = 600;

/** In milliseconds: by then a drawing stands on the map, and looking for changes would only cost battery. */
const drawingTime = 500;

/**
 * The marker follows its drawing for the first 500 milliseconds only, and `isDrawn` never goes
 * back. A later change of the drawing therefore needs a new `Pin`, which the key in `MapView`
 * brings about when `isActive` flips: "7 false" becomes "7 true".
 */
function Pin({ pin, onPress }: { pin: MapPin; onPress: () => void }) {
  const { latitude, longitude, name, isActive, drawing } = pin;
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDrawn(true), drawingTime);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Marker
      coordinate={{ latitude, longitude }}
      anchor={{ x: 0.5, y: 1 }}
      zIndex={isActive ? 1 : 0}
      tracksViewChanges={!isDrawn}
      onPress={onPress}
      accessible
      accessibilityRole="button"
      accessibilityLabel={name}
    >
      {drawing}
    </Marker>
  );
}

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
  pins = [],
  onPressPin,
  onLoaded,
  loadingColor,
  style,
}: MapViewProps) {
  const map = useRef<GoogleMap>(null);
  useImperativeHandle(ref, () => ({
    // Without a map, both movements do nothing, whereas `readView` rejects, for it has no view to
    // give.
    animateToRegion: (region, milliseconds = glide) => map.current?.animateToRegion(region, milliseconds),
    animateCamera: (camera) => map.current?.animateCamera(camera),
    readView: async () => {
      if (!map.current) throw new Error('The map is gone');
      const [{ zoom }, box] = await Promise.all([map.current.getCamera(), map.current.getMapBoundaries()]);
      return { zoom, box };
    },
  }));

  // `touches` holds the fingers that are still down. When one of two is lifted, one remains and
  // the press goes on; it ends with the last.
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
        onMapReady={onLoaded}
        loadingEnabled={loadingColor !== undefined}
        loadingIndicatorColor={loadingColor}
      >
        {pins.map((pin) => (
          // Phones keep a picture of the drawing, and make a new one for a new pin only.
          <Pin key={`${pin.id} ${pin.isActive}`} pin={pin} onPress={() => onPressPin?.(pin.id)} />
        ))}
      </GoogleMap>
    </View>
  );
}
