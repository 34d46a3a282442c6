import { CONSTANTS } from '@/config/constants';
import { readText, writeText } from '@/platform/storage';
import { notify } from '@/utils/notify';

const key = CONSTANTS.STORAGE.LAST_COMPLETE_ORDER_UNRATED;

/** The order for which the rating dialog was last closed, and how many times in a row. */
interface RatingCounter {
  orderId: number;
  timesShown: number;
}

/** How often the customer has closed the dialog for this order. What can't be read counts as never. */
export async function readTimesShown(orderId: number): Promise<number> {
  try {
    const counter = JSON.parse((await readText(key)) ?? 'null') as Partial<RatingCounter> | null;
    return (counter?.orderId === orderId && Number(counter.timesShown)) || 0;
  } catch {
    return 0;
  }
}

export async function countShowing(orderId: number): Promise<void> {
  const counter: RatingCounter = { orderId, timesShown: (await readTimesShown(orderId)) + 1 };
  await writeText(key, JSON.stringify(counter)).catch((error) =>
    notify(error, 'Count rating dialog', 'Order rating'),
  );
}
