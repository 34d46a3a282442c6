import { useEffect, useState } from 'react';

/** Whether the first picture is on the screen: what would only hold it up waits for that. */
export function useIsOnScreen(): boolean {
  const [isOnScreen, setIsOnScreen] = useState(false);
  useEffect(() => {
    // A picture appears after the callbacks of its frame; the next task finds it there.
    const frame = requestAnimationFrame(() => setTimeout(() => setIsOnScreen(true)));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isOnScreen;
}
