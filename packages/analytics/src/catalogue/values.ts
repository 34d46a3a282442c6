import { type Category, type Store } from '@crunvo/records';

import {
  getNetPrice,
  mapProductsToSegmentProducts,
  type Product,
  transformArrayParam,
} from '../core/commerce';
import { type Differences } from '../core/event';
import { type WithIdentity } from '../core/handlers';
import { getCurrency } from '../core/shape';

// The words of the catalogue: each works out one field from what the caller gives.

export const currency = getCurrency;

/** A field of the caller as it is, for a key of another name. */
export const given =
  <Field extends string>(field: Field) =>
  <Value>(params: { [Key in Field]?: Value }): Value | undefined =>
    params[field];

export const facebookContentType = {
  without: ['contentType'],
  fixed: { fb_content_type: given('contentType') },
} satisfies Differences<{ contentType?: string }>['facebook'];

/** Tells Segment who the user is, and no back end anything else of it. */
export const identifying = {
  without: ['identify'],
  segment: { identify: given('identify') },
} satisfies Differences<WithIdentity>;

export interface WithFields {
  /** The names of what was changed. */
  fields: string[];
}

export const fields = (params: WithFields) => transformArrayParam(params.fields);

export interface WithStore {
  store: Pick<Store, 'storeId' | 'storeName'>;
}

export const storeId = ({ store }: WithStore) => store.storeId;
export const storeName = ({ store }: WithStore) => store.storeName;

export interface WithCategory {
  category: Pick<Category, 'categoryId' | 'name'>;
}

export const categoryId = ({ category }: WithCategory) => category.categoryId;
export const categoryName = ({ category }: WithCategory) => category.name;

export interface WithProduct {
  product: Product;
}

export const productId = ({ product }: WithProduct) => product.productId;
export const productName = ({ product }: WithProduct) => product.name;
export const netPrice = ({ product }: WithProduct) => getNetPrice(product);

export interface WithProducts {
  products: Product[];
}

export const segmentProducts = ({ products }: WithProducts) => mapProductsToSegmentProducts(products);
