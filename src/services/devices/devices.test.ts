/*
 * Runs the settings hooks together on one screen and follows a choice from the switch to the back
 * end and back. The screen shows the settings as a list, email first and push second, so
 * '[true,false]' means that push is off. Faults are ordered for a single request each, which lets
 * a test slow down or refuse just the PUT it is about to send.
 */
import { type UserSettings } from '@crunvo/records';

import { httpClient } from '@/platform/backEnd';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { setUpPhone } from '../phone.fixture';
import { useFetchUserSettings, usePutUserSettings, useSendFCMToken, useSubscribeToTopic } from './hooks';
import { initialNotificationSettings } from './requests';

const phone = setUpPhone();

const getUid = () => useAuthStore.getState().uid as string;

async function signUp(): Promise<string> {
  await phone.signUp('ana@example.com');
  return getUid();
}

/** The screen with the customer's switches. */
const showSettings = () =>
  phone.show(
    () => ({
      settings: useFetchUserSettings(),
      change: usePutUserSettings(),
      register: useSendFCMToken(),
      move: useSubscribeToTopic(),
    }),
    ({ settings: { data } }) => (data ? JSON.stringify(Object.values(data.settings)) : undefined),
  );

const choose = (uid: string, pushNotifications: boolean): UserSettings => ({
  uid,
  settings: { emailNotifications: true, pushNotifications },
});

test('a choice shows at once, also the first one, and goes back when it is refused', async () => {
  const uid = await signUp();
  const screen = showSettings();
  await phone.waitForQuiet();
  await phone.demandFault({ kind: 'slow', milliseconds: 300, method: 'PUT', times: 1 });
  // Not awaited yet: the 300 milliseconds of delay leave time to see the choice on the screen
  // before the PUT is answered.
  const saving = screen.hooks().change.mutateAsync(choose(uid, true));
  await screen.waitFor('[true,true]');
  await saving;
  await phone.waitForQuiet();

  await phone.demandFault({ kind: 'status', status: 500, method: 'PUT', times: 1 });
  await expect(screen.hooks().change.mutateAsync(choose(uid, false))).rejects.toThrow('status code 500');
  await phone.waitForQuiet();
  // The first choice appears, the refused one replaces it for a moment, and the undo brings the
  // first one back.
  expect(screen.shown).toEqual([undefined, '[true,true]', '[true,false]', '[true,true]']);
});

test('a phone that registers again is fine, and leaves the choice as it was', async () => {
  const uid = await signUp();
  const screen = showSettings();
  await screen.hooks().change.mutateAsync(choose(uid, false));
  const registration = {
    uid,
    country_id: 1,
    settings: initialNotificationSettings,
    device_token: 'this-phone',
  };
  const answers = [];
  for (let start = 1; start <= 2; start += 1)
    answers.push(await screen.hooks().register.mutateAsync(registration));
  // The registration offers the initial settings with push on, yet the first answer holds the
  // stored choice with push off. The second is true, because sendFCMToken takes the refusal of a
  // known token as success.
  expect(answers).toEqual([choose(uid, false).settings, true]);

  // It has the same code as the refusal for a known token but another text, so it must reach the
  // caller as an error.
  const refusal = { code: '422', warning: [{ field: 'device_token', value: 'No es un token' }] };
  await phone.demandFault({ kind: 'status', status: 422, body: refusal, times: 1 });
  await expect(screen.hooks().register.mutateAsync(registration)).rejects.toThrow('status code 422');
});

test('before a country is chosen, a choice counts for Ecuador', async () => {
  const uid = await signUp();
  useCountriesStore.getState().setSelectedCountry(undefined);
  const request = jest.spyOn(httpClient, 'request');
  await showSettings().hooks().change.mutateAsync(choose(uid, true));
  // The null token stands for the phone that the back end knows already.
  expect(request.mock.calls.find(([{ method }]) => method === 'PUT')?.[0].data).toMatchObject({
    country_id: 1,
    topic: 'CRUNVO_EC',
    device_token: null,
  });
});

test('whoever has no identity moves nowhere', async () => {
  const topic = { fromTopic: 'CRUNVO_EC', toTopic: 'CRUNVO_CL' };
  const { move } = showSettings().hooks();
  await expect(move.mutateAsync({ uid: undefined, topic })).rejects.toThrow(
    'UID to subscribe to topic is undefined',
  );
  // An anonymous customer has a uid as well, and that is all subscribeToTopic asks for.
  await phone.enterAnonymously();
  await move.mutateAsync({ uid: getUid(), topic });
});
