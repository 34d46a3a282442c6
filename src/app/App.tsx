import { type ComponentType, useLayoutEffect, useState } from 'react';

import { DrawnAhead } from './DrawnAhead';
import { prepareFirstScreen } from './firstScreen';
import { LoadAgain } from './LoadAgain';
import { PhoneColumn } from './PhoneColumn';

interface ReadApp {
  WholeApp: ComponentType;
  isReady: Promise<unknown>;
}

function StartingApp() {
  const [app, setApp] = useState<ReadApp>();
  const [isIncomplete, setIsIncomplete] = useState(false);

  // Begins with the first frame, not after it: every start waits for this.
  useLayoutEffect(() => {
    // In a browser the app is a file of its own.
    const { app, isReady } = prepareFirstScreen(() => import('./WholeApp'));
    app.then(
      ({ WholeApp }) => setApp({ WholeApp, isReady }),
      () => setIsIncomplete(true),
    );
  }, []);

  if (isIncomplete) return <LoadAgain />;
  if (!app) return null;
  const { WholeApp, isReady } = app;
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
