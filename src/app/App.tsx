import { type ComponentType, useLayoutEffect, useState } from 'react';

import { DrawnAhead } from './DrawnAhead';
import { prepareFirstScreen } from './firstScreen';
import { PhoneColumn } from './PhoneColumn';

function StartingApp() {
  const [WholeApp, setWholeApp] = useState<ComponentType>();
  const [isReady, setIsReady] = useState(false);

  // Begins with the first frame, not after it: every start waits for this.
  useLayoutEffect(() => {
    // In a browser the app is a file of its own.
    const readApp = async () => {
      const loaded = await import('./WholeApp');
      setWholeApp(() => loaded.WholeApp);
    };
    void prepareFirstScreen(readApp)
      .then(readApp)
      .then(() => setIsReady(true));
  }, []);

  if (!WholeApp) return null;
  return (
    <DrawnAhead isShown={isReady}>
      <WholeApp />
    </DrawnAhead>
  );
}

export function App() {
  return (
    <PhoneColumn>
      <StartingApp />
    </PhoneColumn>
  );
}
