import { type ComponentType, useEffect, useState } from 'react';

import { prepareFirstScreen } from './firstScreen';
import { PhoneColumn } from './PhoneColumn';

/** In a browser the app is a file of its own. */
const readApp = () => import('./WholeApp');

function StartingApp() {
  const [WholeApp, setWholeApp] = useState<ComponentType>();

  useEffect(() => {
    void prepareFirstScreen(readApp)
      .then(readApp)
      .then((loaded) => setWholeApp(() => loaded.WholeApp));
  }, []);

  return WholeApp ? <WholeApp /> : null;
}

export function App() {
  return (
    <PhoneColumn>
      <StartingApp />
    </PhoneColumn>
  );
}
