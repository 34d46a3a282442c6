import { type CategoryWithProducts } from '@crunvo/records';

export interface Lookup<Found> {
  found?: Found;
  isRunning: boolean;
  /** It has ended without finding anything. */
  isInVain: boolean;
}

/** What the back end tells about the place that the pending link names. */
export interface LinkLookups {
  /** The id of the product with the link's point-of-sale code. */
  product: Lookup<string>;
  category: Lookup<{ category: CategoryWithProducts; index: number | undefined }>;
  coupon: Lookup<unknown>;
  isSearchingStores: boolean;
}
