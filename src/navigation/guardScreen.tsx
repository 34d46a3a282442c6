import { type ReactElement, Suspense } from 'react';

import { ErrorBoundary } from '@/components/global/ErrorBoundary';

/** Whatever fails in a screen, or has yet to be read, the other screens and the way back to them stay. */
export const guardScreen = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary>
    <Suspense>{children}</Suspense>
  </ErrorBoundary>
);
