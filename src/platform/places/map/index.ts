export { MapView } from './MapView';
export type { MapHandle, MapRegion, MapViewProps } from './types';
