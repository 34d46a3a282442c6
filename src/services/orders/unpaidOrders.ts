import { type Order } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { readText, removeText, writeText } from '@/platform/storage';

const { REFUSED_ORDER } = CONSTANTS.STORAGE;

const readNote = () => readText(REFUSED_ORDER).catch(() => undefined);

/** Whether a bank has said no to an order, asked a question, or never heard of it: nobody pays it by themselves. */
export const isKnownAsRefused = async (orderId: Order['id']): Promise<boolean> =>
  (await readNote()) === String(orderId);

/** The customer may close the app before they pay in another way. Without a note, they wait for the bank. */
export const noteRefusal = (orderId: Order['id']): Promise<void> =>
  writeText(REFUSED_ORDER, String(orderId)).catch(() => {});

/** To be called before an order is charged: from then on, money may come. */
export async function forgetRefusal(): Promise<void> {
  if (await readNote()) await removeText(REFUSED_ORDER);
}
