/*
 * Runs the address hooks on a simulated phone and checks two things: the list on screen and the
 * address selected in the store. Faults demanded of the phone delay, refuse or lose answers, so
 * that the tests can look at what is shown between a change and its answer. Where the order of
 * lists matters, a test empties screen.shown first and compares the whole history afterwards,
 * which also catches a wrong list that appears only briefly.
 */
import { type Address } from '@crunvo/records';

import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { setUpPhone } from '../phone.fixture';
import {
  useDeleteShippingAddress,
  useFetchShippingAddress,
  usePostShippingAddress,
  usePutShippingAddress,
} from './hooks';
import { liveAt } from './liveAt.fixture';

const phone = setUpPhone();

/** A screen with the customer's addresses: their names, the default one marked. */
const showAddresses = () =>
  phone.show(
    () => ({
      list: useFetchShippingAddress(),
      add: usePostShippingAddress(),
      change: usePutShippingAddress(),
      remove: useDeleteShippingAddress(),
    }),
    ({ list }) => list.data?.map((item) => `${item.nickname}${item.default ? '*' : ''}`).join(' '),
  );
type Screen = ReturnType<typeof showAddresses>;

const selected = () => useShippingAddressStore.getState().selectedShippingAddress?.nickname;
const add = (screen: Screen, nickname: string) => screen.hooks().add.mutateAsync(liveAt(nickname));

// The store lives outside the screens, so a selection would otherwise pass from one test to the
// next.
beforeEach(() => useShippingAddressStore.getState().reset());

test('a new address is selected, a changed one only when it is the default', async () => {
  await phone.signUp('ana@example.com');
  const screen = showAddresses();
  const home = await add(screen, 'HOME');
  const work = await add(screen, 'WORK');
  await screen.waitFor('HOME* WORK');
  expect(selected()).toBe('WORK');

  await screen.hooks().change.mutateAsync({ ...work, nickname: 'Office' });
  await screen.waitFor('HOME* Office');
  // The selection still holds the address as it was when added, so the old nickname shows that
  // this change didn't select it again.
  expect(selected()).toBe('WORK');
  await screen.hooks().change.mutateAsync({ ...home, default: true });
  expect(selected()).toBe('HOME');
});

test('an address whose answer was lost is saved once', async () => {
  await phone.signUp('ana@example.com');
  const screen = showAddresses();
  // The first attempt fails for the customer though the address may be saved; the exact list below
  // shows that the second doesn't double it.
  await phone.demandFault({ kind: 'lose', method: 'POST', times: 1 });
  await expect(add(screen, 'HOME')).rejects.toThrow();
  await add(screen, 'HOME');
  await screen.waitFor('HOME*');
  expect(selected()).toBe('HOME');
});

test('of two quick choices, the last one stays the default', async () => {
  await phone.signUp('ana@example.com');
  const screen = showAddresses();
  const home = await add(screen, 'HOME');
  const work = await add(screen, 'WORK');
  // Only one PUT is slowed. If both choices were simply sent at once, the quick second one could
  // be answered before the slow first one, and HOME would end as the default.
  await phone.demandFault({ kind: 'slow', milliseconds: 200, method: 'PUT', times: 1 });
  const choose = (address: Address) => screen.hooks().change.mutateAsync({ ...address, default: true });
  await Promise.all([choose(home), choose(work)]);
  await phone.waitForQuiet();
  expect(screen.shown.at(-1)).toBe('HOME WORK*');
});

test('a late answer does not bring back the address before', async () => {
  await phone.signUp('ana@example.com');
  const screen = showAddresses();
  const home = await add(screen, 'HOME');
  const work = await add(screen, 'WORK');
  const { setSelectedShippingAddress } = useShippingAddressStore.getState();

  await phone.demandFault({ kind: 'slow', milliseconds: 200, method: 'PUT' });
  // The order matters: HOME is chosen and its change sent, then WORK is chosen before the slow
  // answer. That answer is a default address, which would normally be selected.
  setSelectedShippingAddress(home);
  const change = screen.hooks().change.mutateAsync({ ...home, default: true });
  setSelectedShippingAddress(work);
  await change;
  expect(selected()).toBe('WORK');
});

// Each case ends with every list shown after the deletion. A lost answer gives three: WORK
// vanishes, returns when the request fails, and goes for good once the list is read again.
test.each([
  ['is gone at once, however slow the answer', { kind: 'slow', milliseconds: 300 }, ['HOME*']],
  ['comes back when the back end refuses', { kind: 'status', status: 500 }, ['HOME*', 'HOME* WORK']],
  ['stays away in the end when the answer is lost', { kind: 'lose' }, ['HOME*', 'HOME* WORK', 'HOME*']],
])('a deleted address %s', async (_name, fault, expected) => {
  await phone.signUp('ana@example.com');
  const screen = showAddresses();
  await add(screen, 'HOME');
  const { id } = await add(screen, 'WORK');
  await screen.waitFor('HOME* WORK');
  // Forgets the lists shown while adding, so that only those of the deletion are compared.
  screen.shown.length = 0;

  await phone.demandFault({ ...fault, method: 'DELETE', times: 1 });
  const removal = screen.hooks().remove.mutateAsync(id);
  // A refused removal is an expected result here, so it becomes false instead of ending the test.
  const isAccepted = await removal.then(
    () => true,
    () => false,
  );
  await phone.waitForQuiet();
  expect(screen.shown).toEqual(expected);
  // The selection follows the answer, not the list: after a rejected removal WORK stays selected.
  expect(selected()).toBe(isAccepted ? undefined : 'WORK');
});

test.each([
  ['neither comes back for a moment', { kind: 'slow', milliseconds: 200 }, ['HOME*']],
  ['one that the back end keeps comes back alone', { kind: 'status', status: 500 }, ['HOME*', 'HOME* WORK']],
])('of two addresses deleted quickly, %s', async (_name, fault, expected) => {
  await phone.signUp('ana@example.com');
  const screen = showAddresses();
  await add(screen, 'HOME');
  const work = await add(screen, 'WORK');
  const gym = await add(screen, 'GYM');
  await screen.waitFor('HOME* WORK GYM');
  screen.shown.length = 0;

  await phone.demandFault({ kind: 'slow', milliseconds: 200, method: 'DELETE' });
  // This fault matches only the path of WORK, so the removal of GYM stays slow. In the second case
  // WORK must return without GYM, whose own answer is still to come.
  await phone.demandFault({ ...fault, method: 'DELETE', path: `*${work.id}`, times: 1 });
  const { remove } = screen.hooks();
  // Waits for both removals even when one is refused.
  await Promise.allSettled([remove.mutateAsync(work.id), remove.mutateAsync(gym.id)]);
  await phone.waitForQuiet();
  expect(screen.shown).toEqual(expected);
});

test('the next customer on the phone finds nothing of the one before, not even what arrives late', async () => {
  const signInAna = await phone.signUp('ana@example.com');
  const screen = showAddresses();
  await add(screen, 'HOME');
  await screen.waitFor('HOME*');

  await phone.demandFault({ kind: 'slow', milliseconds: 300, method: 'POST', path: '/api/*' });
  // Not awaited yet: its answer should arrive after the customer has changed.
  const late = add(screen, 'WORK');
  useShippingAddressStore.getState().reset();
  await phone.enterAnonymously();
  // Undefined means that no list is loaded, whereas the empty text further down is a loaded list
  // without addresses.
  await screen.waitFor(undefined);
  expect(screen.hooks().list.fetchStatus).toBe('idle');
  await phone.signUp('leo@example.com');
  await screen.waitFor('');
  await late;
  expect(selected()).toBeUndefined();
  expect(screen.shown.at(-1)).toBe('');

  signInAna();
  // The late address was saved for the customer who added it, and is found when they return.
  await screen.waitFor('HOME* WORK');
});
