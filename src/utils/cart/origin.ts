import { type Cart, type Store } from '@crunvo/records';

/** Whether a cart was filled in another country: its products and prices mean nothing at this restaurant. */
export const isFromOtherCountry = ({ stores }: Cart, { vendor }: Store): boolean =>
  Object.values(stores ?? {}).some(
    ({ products, vendor: other }) =>
      Object.keys(products).length > 0 && vendor && other && String(other.id) !== String(vendor.id),
  );
