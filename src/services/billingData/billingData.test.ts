/*
 * Runs the billing data hooks on a phone from the fixture and checks what the customer gets: the
 * list on the screen, the selected record in the store and the errors. The first four tests sign
 * up, change records through a screen that holds all the list's hooks, and wait for the text made
 * from the list. The selection lives in a store outside the screen, so it is reset before each
 * test.
 */
import { ECUADOR } from '@/config/countries';
import { useAuthStore } from '@/stores/useAuthStore';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import * as reports from '@/utils/notify';

import { setUpPhone } from '../phone.fixture';
import { billTo } from './billTo.fixture';
import {
  billingDataKey,
  useDeleteBillingData,
  useFetchBillingData,
  useFetchInvoiceSettings,
  usePostBillingData,
  usePutBillingData,
} from './hooks';

const phone = setUpPhone();

/** A screen with the customer's billing data: their names, the default one marked. */
const showBillingData = () =>
  phone.show(
    () => ({
      list: useFetchBillingData(),
      add: usePostBillingData(),
      change: usePutBillingData(),
      remove: useDeleteBillingData(),
    }),
    ({ list }) => list.data?.map((record) => `${record.name}${record.default ? '*' : ''}`).join(' '),
  );

const selected = () => useBillingDataStore.getState().selectedBillingData?.name;

beforeEach(() => useBillingDataStore.getState().reset());

test('only the default record is selected, and the selection goes with it', async () => {
  await phone.signUp('ana@example.com');
  const screen = showBillingData();
  const { add, change, remove } = screen.hooks();
  // `billTo` says `default: false`, yet the first record comes back as the default. That is why it
  // is selected here and starred in the list below.
  const ana = await add.mutateAsync(billTo('Ana'));
  expect(selected()).toBe('Ana');
  const leo = await add.mutateAsync(billTo('Leo'));
  await screen.waitFor('Ana* Leo');
  expect(selected()).toBe('Ana');

  // Only Leo is sent, but the list has to show that Ana has lost the mark as well.
  await change.mutateAsync({ ...leo, default: true });
  await screen.waitFor('Ana Leo*');
  expect(selected()).toBe('Leo');

  // Ana is no longer selected, so deleting that record leaves the selection alone. Deleting Leo,
  // who is selected, clears it.
  await remove.mutateAsync(ana.id);
  expect(selected()).toBe('Leo');
  await remove.mutateAsync(leo.id);
  await screen.waitFor('');
  expect(selected()).toBeUndefined();
});

test('whoever changes their mind before a choice is saved keeps the later one', async () => {
  await phone.signUp('ana@example.com');
  const { add, change } = showBillingData().hooks();
  const choose = useBillingDataStore.getState().setSelectedBillingData;
  const ana = await add.mutateAsync(billTo('Ana'));
  const leo = await add.mutateAsync(billTo('Leo'));
  choose(leo);
  // Leo is selected when the saving starts and Ana when it ends. The answer makes Leo the default,
  // which alone would select Leo; the later choice has to win.
  const saving = change.mutateAsync({ ...leo, default: true });
  choose(ana);
  await saving;
  expect(selected()).toBe('Ana');
});

test('a refused record is seen at once, goes again, and names the fields at fault', async () => {
  await phone.signUp('ana@example.com');
  const screen = showBillingData();
  await screen.hooks().add.mutateAsync(billTo('Ana'));
  await screen.waitFor('Ana*');
  // Forgets what was shown so far, so that the check below sees just the refused record: Leo
  // appears before the answer and goes again after it.
  screen.shown.length = 0;

  await expect(screen.hooks().add.mutateAsync(billTo('Leo', { document: '99' }))).rejects.toMatchObject({
    warning: [{ field: 'document', value: expect.any(String) }],
  });
  await phone.waitForQuiet();
  expect(screen.shown).toEqual(['Ana* Leo', 'Ana*']);
  // `billTo` gives no id, so `putBillingData` throws before it sends anything.
  await expect(screen.hooks().change.mutateAsync(billTo('Ana'))).rejects.toThrow('id not exists');
});

test('a record whose answer was lost is saved once, as the customer says in the end', async () => {
  await phone.signUp('ana@example.com');
  const screen = showBillingData();
  const save = (name: string) => screen.hooks().add.mutateAsync(billTo(name, { default: true }));
  // The first answer is lost although the record is saved, so the customer sees a failure and Ana
  // in the list. Saving again must then change that record with a PUT, which fails once here; the
  // third attempt changes it to Ana Mora.
  await phone.demandFault({ kind: 'lose', method: 'POST', times: 1 });
  await expect(save('Ana')).rejects.toThrow();
  await screen.waitFor('Ana*');
  await phone.demandFault({ kind: 'drop', method: 'PUT', times: 1 });
  await expect(save('Anna')).rejects.toThrow();
  await save('Ana Mora');
  // Nor is it there twice until the list is read again.
  const key = [...billingDataKey(useAuthStore.getState().uid), ECUADOR.id];
  expect(phone.getCache().getQueryData(key)).toEqual([expect.objectContaining({ name: 'Ana Mora' })]);
  // After a save that went through, the next one adds a record of its own again.
  await save('Leo');
  await screen.waitFor('Ana Mora Leo*');
});

test('anybody may ask how a vendor invoices; a vendor without settings is reported once', async () => {
  const notify = jest.spyOn(reports, 'notify').mockReturnValue();
  await phone.enterAnonymously();
  // Vendor 10 is asked for by two hooks under one query key, so its failure may be reported only
  // once.
  const screen = phone.show(
    () =>
      [useFetchInvoiceSettings('7'), useFetchInvoiceSettings('10'), useFetchInvoiceSettings('10')] as const,
    ([chile, argentina]) => chile.data && `${chile.data.showBusinessInvoicing} ${argentina.error?.message}`,
  );
  await screen.waitFor('true There are no invoice settings set to this vendor 10');
  expect(notify.mock.calls).toEqual([
    [expect.any(Error), 'Get invoice settings', 'Billing data service hooks'],
  ]);
});
