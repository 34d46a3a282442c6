/*
 * Runs the script `beginFirebase` twice as a process of its own, then looks at its work with the
 * app's own `readDocument`. The first run has to write `appParameters/EC`, the second has to say
 * that it is there.
 */
import { execFileSync } from 'node:child_process';

import type * as Documents from '../documents';
import { runWorld } from '../ownWorld.fixture.firebase';

const world = runWorld();

test('a new project begins with parameters that the app can read, and keeps those that it has', async () => {
  jest.doMock('@/config/settings', () => ({ settings: world.getSettings() }));
  const begin = () =>
    execFileSync(process.execPath, ['scripts/run.js', 'beginFirebase'], {
      env: { ...process.env, FIREBASE_PROJECT_ID: 'demo-crunvo', NODE_OPTIONS: '' },
      encoding: 'utf8',
    });

  expect(begin()).toMatch(/^appParameters\/EC is written$/m);
  // Loaded this late so that the settings mocked above are in place when the module is first
  // evaluated.
  const { readDocument } = jest.requireActual<typeof Documents>('../documents');
  expect(await readDocument('appParameters/EC')).toMatchObject({
    servicesAvailability: { delivery: { active: true } },
    homeImageUrl: 'http://localhost:4000/pictures/home.svg',
    forms: { deliveryAddressForm: { addressLine1: { editable: expect.any(Boolean) } } },
    maxCreditCardAmount: expect.any(Number),
  });
  expect(begin()).toMatch(/^appParameters\/EC is there/m);
});
