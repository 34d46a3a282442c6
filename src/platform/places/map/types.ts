import { type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

/** A part of the map: its centre, and how many degrees it shows. */
export interface MapRegion {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapHandle {
  /** Glides to a region. The map reports the move when it is over. */
  animateToRegion: (region: MapRegion) => void;
}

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
  style?: StyleProp<ViewStyle>;
}
