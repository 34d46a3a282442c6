/*
 * Tests phones, topics, pushes and the inbox against a whole sandbox, built anew for each test so
 * that no records carry over. Requests go in through ask, which signs them as a given account,
 * while sandbox.devices, outbox and liveValues are read directly to see what was left behind.
 * Country 1 goes with the topic CRUNVO_EC and country 3 with CRUNVO_CO.
 */
import { type DeviceRegistration, type PushInstallation, type PushNews } from '@crunvo/records';

import { buildSandbox, type Sandbox } from '../server';

let sandbox: Sandbox;
beforeEach(async () => (sandbox = await buildSandbox()));
afterEach(() => sandbox.http.close());

type Account = ReturnType<Sandbox['identities']['create']>;

async function ask(
  account: Account,
  method: 'GET' | 'POST' | 'PUT',
  path: string,
  payload?: object,
  headers = {},
) {
  // Each request gets a fresh token for its account, so a test changes who is asking just by
  // passing another account.
  const authorization = `Bearer ${await sandbox.tokens.issue(account, 3600)}`;
  const options = { method, url: `/api/${path}`, payload, headers: { authorization, ...headers } };
  // inject hands the request to the server in the same process, without opening a port.
  const reply = await sandbox.http.inject(options);
  return { status: reply.statusCode, body: reply.json() };
}

const register = (email: string) => sandbox.identities.register(email, 'Papas#2026');

const wantsAll = { emailNotifications: true, pushNotifications: true };
/**
 * Always wants all messages, so a test that expects another choice has to override the settings,
 * and can tell whether a later registration overwrote them.
 */
const registration = (uid: string, token: string | null): Partial<DeviceRegistration> => ({
  uid,
  country_id: 1,
  settings: wantsAll,
  device_token: token,
});

test('a phone that registers again changes nothing that its owner has chosen', async () => {
  const ana = await register('ana@example.com');
  expect((await ask(ana, 'GET', 'userDevices')).body).toEqual({
    data: null,
    message: 'No existen instance token asociados a ese uid',
  });

  const choice = { emailNotifications: true, pushNotifications: false };
  await ask(ana, 'PUT', 'userDevices', { ...registration(ana.uid, null), settings: choice });
  // Carries wantsAll, yet the choice made by the PUT before it has to survive. Only the token is
  // expected to be taken over.
  await ask(ana, 'POST', 'userDevices', registration(ana.uid, 'first'));
  expect(await ask(ana, 'POST', 'userDevices', registration(ana.uid, 'first'))).toMatchObject({
    status: 422,
    body: { code: '422', warning: [{ value: 'Ya existe un device token asociado a ese account' }] },
  });
  // Sends a null token again, and the record is still expected to hold "first": saving settings
  // must not cut the phone off.
  await ask(ana, 'PUT', 'userDevices', { ...registration(ana.uid, null), settings: choice });

  const expected = { settings: choice, device_token: 'first', country_id: 1, topic: 'CRUNVO_EC' };
  expect((await ask(ana, 'GET', 'userDevices')).body.data).toMatchObject(expected);
});

test('nobody registers a phone, reads notices or moves topics for somebody else', async () => {
  const [ana, leo] = [await register('ana@example.com'), await register('leo@example.com')];
  const asAna = { uid: ana.uid };
  // Leo signs all three requests but names Ana, in the body of the first and in the uid header of
  // the others, so both places have to be compared with the caller.
  for (const [method, path, payload, headers] of [
    ['POST', 'userDevices', registration(ana.uid, 'token'), {}],
    ['GET', 'userDevices', undefined, asAna],
    ['PUT', 'userDevices/handleSubscription', { toTopic: 'CRUNVO_CO' }, asAna],
  ] as const)
    expect(await ask(leo, method, path, payload, headers)).toMatchObject({ status: 403 });
  expect(sandbox.devices.all).toEqual([]);
});

test('a change of country moves the phone; whoever has no record has nothing to move', async () => {
  const ana = await register('ana@example.com');
  // Never registers a phone, so there is no record for the move to change, and the answer must be
  // 200 all the same.
  const guest = sandbox.identities.create({ isAnonymous: true });
  await ask(ana, 'POST', 'userDevices', registration(ana.uid, 'token'));
  const move = { fromTopic: 'CRUNVO_EC', toTopic: 'CRUNVO_CO' };
  for (const { uid, ...customer } of [ana, guest]) {
    const reply = await ask({ uid, ...customer }, 'PUT', 'userDevices/handleSubscription', move, { uid });
    expect(reply.status).toBe(200);
  }
  // The list has to match in length too, so this also shows that the guest's request created no
  // record.
  expect(sandbox.devices.all).toMatchObject([{ topic: 'CRUNVO_CO', country_id: 3 }]);
});

test('pushes reach the phone that the customer has now, under its present token', async () => {
  const install = async (id?: string) =>
    (
      await sandbox.http.inject({ method: 'POST', url: '/push/installations', payload: { id } })
    ).json<PushInstallation>();
  const { id, token } = await install();
  const news = () => sandbox.liveValues.read<PushNews>(`pushes/${id}`);
  const [ana, leo] = [await register('ana@example.com'), await register('leo@example.com')];
  await ask(ana, 'POST', 'userDevices', registration(ana.uid, token));
  // The same phone changes hands: keeping Leo's record sets the token in Ana's to null.
  await ask(leo, 'POST', 'userDevices', registration(leo.uid, token));

  sandbox.devices.push(ana.uid, { text: 'For Ana' });
  // Ana still wants pushes but has no token left, so nothing may show up on the phone that is now
  // Leo's.
  expect(news()?.message).toBeUndefined();
  sandbox.devices.pushToTopic('CRUNVO_EC', { text: 'For all' });
  expect(news()?.message).toMatchObject({ text: 'For all' });
  // Exactly one text, although both follow the topic: without a token Ana is skipped before the
  // outbox is reached.
  expect(sandbox.outbox.texts).toMatchObject([{ to: token, kind: 'push', text: 'For all' }]);

  sandbox.devices.pushService.renew(token);
  expect(news()?.token).not.toBe(token);
  // The phone remembers its id, not its token, and learns the renewed token by asking again with
  // that id.
  expect(await install(id)).toEqual({ id, token: news()?.token });
});

test('the inbox shows the newest notices of a country, and which of them are read', async () => {
  const [ana, leo] = [await register('ana@example.com'), await register('leo@example.com')];
  const notice = (title: string) => ({ title, description: '' });
  const first = sandbox.inbox.add(ana.uid, 1, notice('first'));
  const foreign = sandbox.inbox.add(leo.uid, 1, notice('for Leo'));
  sandbox.inbox.add(ana.uid, 3, notice('in Colombia'));
  // Adds 20 notices, numbers 2 to 21, which makes 21 for Ana in country 1. A page of 20 therefore
  // leaves out just "first"; the one in Colombia must not take a place.
  for (let number = 2; number <= 21; number += 1) sandbox.inbox.add(ana.uid, 1, notice(`number ${number}`));

  const read = async (account: Account) =>
    (await ask(account, 'GET', 'notifications/notificationType/1/country/1/size/20')).body.data
      .itemsPagination;
  const newest = await read(ana);
  expect(newest).toHaveLength(20);
  expect(newest[0]).toMatchObject({ title: 'number 21', read: 'NO' });

  // One id from the page, one too old for it and one of Leo's. The first two must be marked
  // although only one was listed, and Leo's must be missing from the answer and stay unread.
  const ids = [newest[0].id, first.id, foreign.id];
  const { body } = await ask(ana, 'PUT', 'notifications/read', { notifications: ids });
  expect(body).toMatchObject([
    { title: 'number 21', read: 'YES' },
    { title: 'first', read: 'YES' },
  ]);
  expect((await read(ana))[0]).toMatchObject({ read: 'YES' });
  expect(await read(leo)).toMatchObject([{ read: 'NO' }]);
});
