import { type ReactElement, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

/** A part of the map: its centre, and how many degrees it shows. */
export interface MapRegion {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
}

/** What is visible of a map. */
export interface MapBox {
  northEast: { latitude: number; longitude: number };
  southWest: { latitude: number; longitude: number };
}

export interface MapHandle {
  /** Glides to a region, or jumps there in no time. The map reports the move when it is over. */
  animateToRegion: (region: MapRegion, milliseconds?: number) => void;
  /** Comes as close as this. Where maps don't know the zoom, the altitude says the same in metres. */
  animateCamera: (camera: { zoom: number; altitude: number }) => void;
  /** How close the map is, and what it shows. */
  readView: () => Promise<{ zoom?: number; box: MapBox }>;
}

/** A place on the map to choose. */
export interface MapPin {
  id: number;
  latitude: number;
  longitude: number;
  /** What the pin is called, for whoever can't see it. */
  name: string;
  /** Lies above the others. */
  isActive: boolean;
  /** Of `pinSize`; the middle of its lower edge marks the place. */
  drawing: ReactElement;
}

export const pinSize = { width: 44, height: 54 };

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  initialRegion: MapRegion;
  /** The map begins to move. */
  onRegionChangeStart?: () => void;
  /** The map rests: after a move of the customer's or the app's, and once when it first shows. */
  onRegionChangeComplete?: (region: MapRegion) => void;
  /** A dot where the customer is, as soon as they allow it. The map itself never asks. */
  showsCustomer?: boolean;
  /** A finger touches the map. */
  onPressIn?: () => void;
  /** The last finger has left it. */
  onPressOut?: () => void;
  isTouchable?: boolean;
  pins?: MapPin[];
  onPressPin?: (id: number) => void;
  /** The map is there and does what it is told. */
  onLoaded?: () => void;
  /** Tells by an indicator in this colour that the map is on its way. */
  loadingColor?: string;
  style?: StyleProp<ViewStyle>;
}
