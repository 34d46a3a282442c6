import { type Order } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { readText, writeText } from '@/platform/storage';

const { UNPAID_ORDERS } = CONSTANTS.STORAGE;

/** Older ones have been paid, given up or forgotten long since. */
const longestNote = 10;

const readNote = async (): Promise<string[]> =>
  (await readText(UNPAID_ORDERS).catch(() => undefined))?.split(' ') ?? [];

/**
 * Whether nobody pays an order by themselves: no bank has been asked, or it has said no, has a question, or never heard
 * of it.
 */
export const isKnownAsUnpaid = async (orderId: Order['id']): Promise<boolean> =>
  (await readNote()).includes(String(orderId));

/** The customer may close the app before they pay in another way. Without a note, they wait for the bank. */
export async function noteUnpaid(orderId: Order['id']): Promise<void> {
  const others = (await readNote()).filter((id) => id !== String(orderId));
  await writeText(UNPAID_ORDERS, [String(orderId), ...others].slice(0, longestNote).join(' ')).catch(
    () => {},
  );
}

/** To be called before an order is charged: from then on, money may come. */
export async function forgetUnpaid(orderId: Order['id']): Promise<void> {
  const ids = await readNote();
  if (!ids.includes(String(orderId))) return;
  await writeText(UNPAID_ORDERS, ids.filter((id) => id !== String(orderId)).join(' '));
}
