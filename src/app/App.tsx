import { type ComponentType, useEffect, useState } from 'react';

import { prepareFirstScreen } from './firstScreen';
import { PhoneColumn } from './PhoneColumn';

function StartingApp() {
  const [WholeApp, setWholeApp] = useState<ComponentType>();

  useEffect(() => {
    // A browser gets the app as a file of its own, and reads it while the fonts are on their way.
    void Promise.all([import('./WholeApp'), prepareFirstScreen()]).then(([loaded]) =>
      setWholeApp(() => loaded.WholeApp),
    );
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
