import 'leaflet/dist/leaflet.css';

import { divIcon, type LatLngExpression, type Map, map as createMap, marker, tileLayer } from 'leaflet';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { settings } from '@/config/settings';

import { LeafletPin } from './LeafletPin';
import { followPermittedPosition } from './permittedPosition';
import { type MapRegion, type MapViewProps } from './types';

const tiles = `${settings.GOOGLE_WEB_SERVICES_URL}/maps/tiles/{z}/{x}/{y}.svg`;
const tileSize = 256;
const closest = 19;
const farthest = 3;
const glide = 800;

/** Phones draw the same one. A shape on the map itself would grow with it while it zooms. */
const customerDot = divIcon({
  className: '',
  iconSize: [19, 19],
  html: '<svg viewBox="0 0 19 19"><circle cx="9.5" cy="9.5" r="8" fill="#3478f6" stroke="#fff" stroke-width="3"/></svg>',
});

const centreOf = ({ latitude, longitude }: MapRegion): LatLngExpression => [latitude, longitude];

/** How close the map can be to show a region from side to side and from top to bottom. */
function getZoom(map: Map, { latitude, latitudeDelta, longitudeDelta }: MapRegion): number {
  const { x, y } = map.getSize();
  // Away from the equator, a degree to the north is drawn longer than one to the east.
  const stretch = Math.cos((latitude * Math.PI) / 180);
  const pixelsPerDegree = Math.min(x / longitudeDelta, (y * stretch) / latitudeDelta);
  const zoom = Math.log2((pixelsPerDegree * 360) / tileSize);
  return Math.min(Math.max(Math.floor(zoom), farthest), closest);
}

function readRegion(map: Map): MapRegion {
  const { lat, lng } = map.getCenter();
  const bounds = map.getBounds();
  return {
    latitude: lat,
    longitude: lng,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

/** The same map as on phones, drawn by a library for browsers. */
export default function LeafletMap({
  ref,
  initialRegion,
  onRegionChangeStart,
  onRegionChangeComplete,
  showsCustomer = false,
  onPressIn,
  onPressOut,
  isTouchable = true,
  pins = [],
  onPressPin,
  onLoaded,
  style,
}: MapViewProps) {
  const frame = useRef<View>(null);
  const map = useRef<Map>(null);
  /** The same, for what is drawn on it. */
  const [ground, setGround] = useState<Map>();

  const reportStart = useEffectEvent(() => onRegionChangeStart?.());
  const reportLoaded = useEffectEvent(() => onLoaded?.());
  const report = useEffectEvent((shown: Map) => onRegionChangeComplete?.(readRegion(shown)));

  const show = useEffectEvent((element: HTMLElement) => {
    const shown = createMap(element, { attributionControl: false, zoomControl: false });
    tileLayer(tiles, { minZoom: farthest, maxZoom: closest, keepBuffer: 4 }).addTo(shown);
    shown.on('movestart', () => reportStart());
    shown.on('moveend', () => report(shown));
    shown.setView(centreOf(initialRegion), getZoom(shown, initialRegion));
    return shown;
  });

  useEffect(() => {
    const shown = show(frame.current as unknown as HTMLElement);
    map.current = shown;
    setGround(shown);
    reportLoaded();
    const element = shown.getContainer();
    // Until the pictures come, the screen's own colour is quieter than the library's grey.
    element.style.background = 'none';
    const resizing = new ResizeObserver(() => {
      // Behind another screen it has no size, and stays as it is.
      if (!element.clientWidth) return;
      const { x, y } = shown.getSize();
      if (element.clientWidth === x && element.clientHeight === y) return;
      const centre = shown.getCenter();
      shown.invalidateSize({ pan: false }).setView(centre, shown.getZoom(), { animate: false });
    });
    resizing.observe(element);
    return () => {
      resizing.disconnect();
      map.current = null;
      shown.remove();
      // Leaflet would end a zoom that is under way on a map that is gone.
      Object.assign(shown, { _animatingZoom: false });
    };
  }, []);

  useEffect(() => {
    if (!showsCustomer) return;
    const dot = marker([0, 0], { icon: customerDot, interactive: false, keyboard: false });
    return followPermittedPosition(({ lat, lng }) => {
      dot.setLatLng([lat, lng]);
      if (map.current) dot.addTo(map.current);
    });
  }, [showsCustomer]);

  useImperativeHandle(ref, () => ({
    animateToRegion: (region, milliseconds = glide) => {
      const shown = map.current;
      if (!shown) return;
      const zoom = getZoom(shown, region);
      if (milliseconds === 0) return void shown.setView(centreOf(region), zoom, { animate: false });
      // A touch would end the flight midway, and nobody would hear of it.
      shown.dragging.disable();
      shown.once('moveend', () => shown.dragging.enable());
      shown.flyTo(centreOf(region), zoom, { duration: milliseconds / 1000 });
    },
    animateCamera: ({ zoom }) => void map.current?.setZoom(zoom),
    readView: async () => {
      if (!map.current) throw new Error('The map is gone');
      const bounds = map.current.getBounds();
      return {
        zoom: map.current.getZoom(),
        box: {
          northEast: { latitude: bounds.getNorth(), longitude: bounds.getEast() },
          southWest: { latitude: bounds.getSouth(), longitude: bounds.getWest() },
        },
      };
    },
  }));

  return (
    <View
      ref={frame}
      // The map's own layers count from here, not from the page.
      style={[style, { zIndex: 0 }]}
      pointerEvents={isTouchable ? 'auto' : 'none'}
      onPointerDown={onPressIn}
      onPointerUp={onPressOut}
      onPointerCancel={onPressOut}
    >
      {ground &&
        pins.map((pin) => (
          <LeafletPin key={pin.id} map={ground} pin={pin} onPress={() => onPressPin?.(pin.id)} />
        ))}
    </View>
  );
}
