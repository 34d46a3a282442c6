import { type Attempt, type PlacedOrder } from './placedOrder';

/** Where the customer pays an attempt, with those who have a page for it. */
export const processPageOf = ({ secret }: PlacedOrder, { id }: Attempt): string =>
  `sandbox:/bank/${secret}/${id}`;
