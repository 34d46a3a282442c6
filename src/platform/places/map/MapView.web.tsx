import { lazy, Suspense } from 'react';

import { type MapViewProps } from './types';

const LeafletMap = lazy(() => import('./LeafletMap'));

/** A browser fetches its map when the first one is shown. */
export const MapView = (props: MapViewProps) => (
  <Suspense>
    <LeafletMap {...props} />
  </Suspense>
);
