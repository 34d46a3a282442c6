import { type ComponentType, useLayoutEffect, useState } from 'react';

import { DrawnAhead } from './DrawnAhead';
import { prepareFirstScreen } from './firstScreen';
import { PhoneColumn } from './PhoneColumn';

// In a browser the app is a file of its own. Every start waits for this, so it begins before anything is drawn.
const firstScreen = prepareFirstScreen(() => import('./WholeApp'));

function StartingApp() {
  const [WholeApp, setWholeApp] = useState<ComponentType>();
  const [isReady, setIsReady] = useState(false);

  useLayoutEffect(() => {
    void firstScreen.app.then((loaded) => setWholeApp(() => loaded.WholeApp));
    void firstScreen.isReady.then(() => setIsReady(true));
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
