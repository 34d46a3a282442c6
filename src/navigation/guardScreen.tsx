import { type ReactElement } from 'react';

import { ErrorBoundary } from '@/components/global/ErrorBoundary';

/** Whatever fails in a screen, the other screens and the way back to them stay. */
export const guardScreen = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary>{children}</ErrorBoundary>
);
