/*
 * Sets a Leaflet marker on the map and lets React draw inside it. The drawing goes through a
 * portal into a div that lasts as long as the component, and the marker's icon holds that same
 * div. So a changed drawing needs no new marker, and a marker made anew for another place or name
 * keeps its drawing.
 */
import { divIcon, type LeafletKeyboardEvent, type Map, type Marker, marker } from 'leaflet';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { createPortal } from 'react-dom';

import { type MapPin, pinSize } from './types';

interface LeafletPinProps {
  map: Map;
  pin: MapPin;
  onPress: () => void;
}

const { width, height } = pinSize;

/** One of the app's drawings, held by the library at its place on the map. */
export function LeafletPin({ map, pin, onPress }: LeafletPinProps) {
  const { latitude, longitude, name, isActive, drawing } = pin;
  const [holder] = useState(() => document.createElement('div'));
  const placed = useRef<Marker>(null);
  // Calls the latest `onPress`, so a new function doesn't replace the marker.
  const press = useEffectEvent(onPress);

  useEffect(() => {
    const icon = divIcon({
      html: holder,
      className: '',
      iconSize: [width, height],
      iconAnchor: [width / 2, height],
    });
    const shown = marker([latitude, longitude], { icon }).addTo(map);
    shown.on('click', () => press());
    shown.on(
      'keydown',
      ({ originalEvent }: LeafletKeyboardEvent) => originalEvent.key === 'Enter' && press(),
    );
    shown.getElement()?.setAttribute('aria-label', name);
    placed.current = shown;
    return () => void shown.remove();
  }, [map, holder, latitude, longitude, name]);

  useEffect(() => void placed.current?.setZIndexOffset(isActive ? 1000 : 0), [isActive]);

  return createPortal(drawing, holder);
}
