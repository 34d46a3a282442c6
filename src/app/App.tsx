import { type ComponentType, useLayoutEffect, useState } from 'react';

import { DrawnAhead } from './DrawnAhead';
import { prepareFirstScreen } from './firstScreen';
import { PhoneColumn } from './PhoneColumn';

// In a browser the app is a file of its own. Every start waits for this, so it begins before anything is drawn.
const { app, isReady } = prepareFirstScreen(() => import('./WholeApp'));

function StartingApp() {
  const [WholeApp, setWholeApp] = useState<ComponentType>();
  useLayoutEffect(() => void app.then((loaded) => setWholeApp(() => loaded.WholeApp)), []);

  if (!WholeApp) return null;
  return (
    <DrawnAhead isReady={isReady}>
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
