import { Activity, type PropsWithChildren, useInsertionEffect, useState } from 'react';

/** Insertion effects run as soon as something is drawn, seen or not; all others wait until it is shown. */
function DrawnMark({ onDrawn }: { onDrawn: () => void }) {
  // Once: what is drawn again later is on show already.
  useInsertionEffect(onDrawn, []);
  return null;
}

/**
 * A browser uses the wait before the first picture to draw the app out of sight. Nothing subscribes or fetches
 * there. A drawing that has begun is finished first: showing the app would only begin it anew.
 */
export function DrawnAhead({ isReady, children }: PropsWithChildren<{ isReady: Promise<unknown> }>) {
  const [isShown, setIsShown] = useState(false);
  return (
    <Activity mode={isShown ? 'visible' : 'hidden'}>
      {children}
      <DrawnMark onDrawn={() => void isReady.then(() => setIsShown(true))} />
    </Activity>
  );
}
