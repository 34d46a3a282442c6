import { lazy, Suspense } from 'react';

import { fetchPatiently } from '../fetchPatiently';
import { type PdfDocumentProps } from './types';

const PdfPages = lazy(() => fetchPatiently(() => import('./PdfPages')));

/** A browser on a phone has no viewer of its own inside a page. Ours is read with the first document. */
export const PdfDocument = (props: PdfDocumentProps) => (
  <Suspense>
    <PdfPages {...props} />
  </Suspense>
);
