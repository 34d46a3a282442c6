import { type Cart, type IsoDate, type NumericText } from '@crunvo/records';

import { type CartContents, getBill } from './amounts';
import { defaultCartName } from './locator';

/** A changed cart with the bill that belongs to it. Whoever writes a cart writes it like this. */
export const settleCart = <T extends CartContents>(cart: T, now: IsoDate) => ({
  ...cart,
  billTotal: getBill(cart),
  updatedAt: now,
});

/** Ids are numbers written as text. The last digits keep two phones apart that start at the same moment. */
const createId = (now: Date): NumericText =>
  `${now.getTime()}${String(Math.floor(Math.random() * 1000)).padStart(3, '0')}`;

export type NewCart = Pick<Cart, 'channelId' | 'shippingCost' | 'latitude' | 'longitude'> & {
  name?: string;
};

/** An empty cart. */
export const buildCart = ({ name = defaultCartName, ...cart }: NewCart, now: Date): Cart =>
  settleCart(
    { id: createId(now), name, ...cart, stores: {}, benefits: [], createdAt: now.toISOString() },
    now.toISOString(),
  );
