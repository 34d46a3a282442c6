import { type PropsWithChildren, useLayoutEffect, useState } from 'react';

/** A phone draws the app when it may be shown; see the browser's variant. */
export function DrawnAhead({ isReady, children }: PropsWithChildren<{ isReady: Promise<unknown> }>) {
  const [isShown, setIsShown] = useState(false);
  useLayoutEffect(() => void isReady.then(() => setIsShown(true)), [isReady]);
  return isShown ? children : null;
}
