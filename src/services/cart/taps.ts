import { type Cart } from '@crunvo/records';

import { getShoppingCart } from '@/platform/cartEngine';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { describeLines, getBenefitOfShoppingCartUtility } from '@/utils/cart';
import { withTimeLimit } from '@/utils/waiting';

import { locateOwnCart } from './ownCart';

/** A request without an answer gives up sooner, and the customer is told. */
const longestSavingMs = 45_000;
/** The screen hears of changes over a connection of its own, which may be lost. */
const longestDelayMs = 5000;

/** What the customer is just doing to the cart: whether each tap could be saved. */
const taps = new Set<Promise<boolean>>();
/** Something has been saved that the screen may not show yet. */
let isScreenBehind = false;

/** Saves what the customer does to the cart. */
export async function saveTap<Result>(save: () => Promise<Result>): Promise<Result> {
  const saving = save();
  const tap = saving.then(
    () => (isScreenBehind = true),
    () => false,
  );
  taps.add(tap);
  return saving.finally(() => taps.delete(tap));
}

const describe = (cart: Cart | undefined) =>
  [describeLines(cart), getBenefitOfShoppingCartUtility(cart)?.benefitId].join(' ');

async function untilShown(): Promise<void> {
  const stored = describe(await getShoppingCart(locateOwnCart()));
  let end = () => {};
  const isShown = new Promise<void>((resolve) => {
    const look = ({ shoppingCart } = useShoppingCartStore.getState()) =>
      describe(shoppingCart) === stored && resolve();
    end = useShoppingCartStore.subscribe(look);
    look();
  });
  // What never comes is followed no longer, either.
  await withTimeLimit(longestDelayMs, isShown).finally(() => end());
}

/**
 * Waits until the cart on the screen is what the customer has made of it. Says whether all could be saved; whoever has
 * tapped is told if not.
 */
export async function areTapsSaved(): Promise<boolean> {
  const outcomes = await withTimeLimit(longestSavingMs, Promise.all(taps));
  if (outcomes.includes(false)) return false;
  // Where the screen stays behind, the customer reads that the cart has changed.
  if (isScreenBehind) await withTimeLimit(longestDelayMs, untilShown()).catch(() => {});
  isScreenBehind = false;
  return true;
}
