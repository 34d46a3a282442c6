import { lazy, Suspense } from 'react';
import { ActivityIndicator } from 'react-native';

import { fetchPatiently } from '../../fetchPatiently';
import { type MapViewProps } from './types';

const LeafletMap = lazy(() => fetchPatiently(() => import('./LeafletMap')));

/** A browser fetches its map when the first one is shown. */
export const MapView = (props: MapViewProps) => (
  <Suspense
    fallback={props.loadingColor && <ActivityIndicator color={props.loadingColor} style={props.style} />}
  >
    <LeafletMap {...props} />
  </Suspense>
);
