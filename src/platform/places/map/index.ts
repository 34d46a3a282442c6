export { MapView } from './MapView';
export {
  type MapBox,
  type MapHandle,
  type MapPin,
  type MapRegion,
  type MapViewProps,
  pinSize,
} from './types';
