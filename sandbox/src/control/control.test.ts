/*
 * Exercises the control routes over HTTP and then looks at what they left behind, either in the
 * sandbox's documents or through the event list. Requests pass through one helper that insists on
 * success, so a refused step fails at once instead of blurring a later expectation.
 */
import { type InjectOptions } from 'fastify';

import { buildSandbox, type Sandbox } from '../server';

let sandbox: Sandbox;

beforeEach(async () => {
  sandbox = await buildSandbox();
});
afterEach(() => sandbox.http.close());

const call = async (method: InjectOptions['method'], url: string, payload?: object) => {
  const reply = await sandbox.http.inject({ method, url, payload });
  expect(reply.statusCode).toBeLessThan(300);
  // Routes that answer 204 have an empty body, which would not parse as JSON; the empty string is
  // returned as it is.
  return reply.body && reply.json();
};

test('countries go out of service and come back one by one', async () => {
  const support = () => sandbox.documents.read('appParameters/updateSupport');
  await call('PUT', '/control/out-of-service/EC', { on: true });
  await call('PUT', '/control/out-of-service/CO', { on: true });
  await call('PUT', '/control/out-of-service/EC', { on: false });
  // The list went from EC to EC and CO, then to CO alone. Service stays interrupted as long as one
  // country remains in it.
  expect(support()).toEqual({ outOfService: true, disabledCountries: ['CO'], versionCode: 131 });
  await call('PUT', '/control/out-of-service/CO', { on: false });
  await call('PUT', '/control/update-demanded', { on: true });
  // Both switches write to the same document, so this also shows that neither wipes out the
  // other's members.
  expect(support()).toEqual({ outOfService: false, disabledCountries: [], versionCode: 1_000_000 });
});

test('one member of the remote parameters changes without touching the others', async () => {
  // The `null` removes `homeImageUrl` instead of storing a null, while the nested object is
  // merged, so `withUpSell` survives beside the changed flag.
  await call('PATCH', '/control/parameters/CL', {
    featureFlags: { withCrossSell: false },
    homeImageUrl: null,
  });
  const parameters = sandbox.documents.read<Record<string, unknown>>('appParameters/CL');
  expect(parameters?.featureFlags).toMatchObject({ withCrossSell: false, withUpSell: true });
  expect(parameters).not.toHaveProperty('homeImageUrl');
  expect(parameters).toHaveProperty('contactPhone');
});

test('what went out can be looked up and forgotten by the service that got it', async () => {
  await call('POST', '/events/braze', {
    events: [{ name: 'add_to_cart', payload: { price: 5 } }, { name: 'log_in' }],
  });
  await call('POST', '/events/segment', { events: [{ name: 'Cart Viewed' }] });
  expect(await call('GET', '/control/events?name=add_to_cart')).toMatchObject([
    { sink: 'braze', payload: { price: 5 } },
  ]);
  await call('DELETE', '/control/events?sink=braze');
  // Only the events of the named sink were dropped; the reset further down clears the remaining
  // one.
  expect(await call('GET', '/control/events')).toMatchObject([{ sink: 'segment', name: 'Cart Viewed' }]);
  await call('POST', '/control/reset');
  expect(await call('GET', '/control/events')).toEqual([]);
});
