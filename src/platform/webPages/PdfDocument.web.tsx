import { lazy, Suspense } from 'react';

import { type PdfDocumentProps } from './types';

const PdfPages = lazy(() => import('./PdfPages'));

/** A browser on a phone has no viewer of its own inside a page. Ours is read with the first document. */
export const PdfDocument = (props: PdfDocumentProps) => (
  <Suspense>
    <PdfPages {...props} />
  </Suspense>
);
