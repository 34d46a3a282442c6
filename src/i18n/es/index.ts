/*
 * Joins the Spanish tables into the one that t reads by default.
 */
import { account } from './account';
import { cart } from './cart';
import { catalogue } from './catalogue';
import { checkout } from './checkout';
import { countries } from './countries';
import { coupons } from './coupons';
import { errors } from './errors';
import { general } from './general';
import { location } from './location';
import { orders } from './orders';
import { profile } from './profile';

/**
 * Spreading is shallow: if two tables shared a top-level name, the later one would replace the
 * earlier one whole.
 */
export const es = {
  ...general,
  ...countries,
  ...location,
  ...catalogue,
  ...cart,
  ...coupons,
  ...checkout,
  ...orders,
  ...account,
  ...profile,
  ...errors,
};
