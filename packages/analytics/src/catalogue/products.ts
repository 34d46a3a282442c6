/*
 * Builds the product events, covering impressions, clicks, details, searches, filtering and
 * sorting, as ready-made logging functions. `event` makes each one when the module loads, from a
 * key, the names for Firebase, Facebook and Segment in that order, and the ways each back end's
 * record differs. A call later hands the caller's fields to the dispatcher, and the handlers apply
 * those differences. Helpers such as `productId` and `netPrice` are passed as functions, because
 * they need the fields of that call.
 */
import { transformArrayParam } from '../core/commerce';
import { type Differences, event } from '../core/event';
import { facebookSearch, facebookSearchNames, type Search } from './search';
import {
  currency,
  facebookContentType,
  given,
  netPrice,
  productId,
  productName,
  type WithProduct,
} from './values';

interface ShownProduct extends WithProduct {
  contentType?: string;
}

/**
 * The differences shared by impression, selection and details. The whole `product` object is kept
 * out, and single values from it are sent instead; Facebook also drops `currency` and
 * `contentType`, since both go out under `fb_` keys. Spreading this object is shallow:
 * `logSelectProduct` gives Firebase a new `fixed`, which replaces the old one whole, so it has to
 * repeat `value`.
 */
const shownProduct = {
  without: ['product'],
  firebase: { added: { productId, productName, currency }, fixed: { value: netPrice } },
  facebook: {
    without: ['currency', 'contentType'],
    fixed: {
      fb_content_id: productId,
      fb_content_name: productName,
      fb_currency: currency,
      fb_content_type: given('contentType'),
    },
    valueToSum: netPrice,
  },
  segment: { added: { productId, name: productName, currency }, fixed: { price: netPrice } },
} satisfies Differences<ShownProduct>;

/**
 * Events whose own fields are all optional, such as `logSortProducts`, can be called without an
 * argument; those with a product or `filterBy` can't.
 */
export const product = {
  logCustomizeProduct: event<WithProduct & { contentType?: string }>(
    'customizeProduct',
    ['customize_product', 'CustomizeProduct', 'Customize Product'],
    {
      without: ['product'],
      firebase: { added: { productId, productName } },
      facebook: {
        without: ['contentType'],
        fixed: {
          fb_content_id: productId,
          fb_content_name: productName,
          fb_content_type: given('contentType'),
        },
      },
      segment: { added: { productId, productName } },
    },
  ),
  logFilterProducts: event<{ filterBy: string[]; contentType?: string }>(
    'filterProducts',
    ['filter_products', 'FilterProducts', 'Filter Products'],
    { added: { filterBy: ({ filterBy }) => transformArrayParam(filterBy) }, facebook: facebookContentType },
  ),
  logProductImpression: event<ShownProduct>(
    'productImpression',
    ['product_impression', 'ProductImpression', 'Product Viewed'],
    shownProduct,
  ),
  logSearchProductSuccess: event<Search>(
    'searchProductSuccess',
    ['search_product_success', facebookSearchNames, 'Products Searched'],
    { facebook: facebookSearch({ fb_success: 1 }) },
  ),
  logSearchProductAttempt: event<Search>(
    'searchProductAttempt',
    ['search', facebookSearchNames, 'Search Product Attempt'],
    {
      firebase: { without: ['query'], fixed: { search_term: given('query') } },
      facebook: facebookSearch(),
    },
  ),
  logSearchProductNotFound: event<Search>(
    'searchProductNotFound',
    ['search_product_not_found', facebookSearchNames, 'Search Product Not Found'],
    { facebook: facebookSearch({ fb_success: 0 }) },
  ),
  logSelectProduct: event<ShownProduct>(
    'selectProduct',
    ['select_content', 'SelectProduct', 'Product Clicked'],
    {
      ...shownProduct,
      firebase: {
        ...shownProduct.firebase,
        withoutFilled: ['contentType'],
        fixed: { content_type: 'product', value: netPrice },
      },
    },
  ),
  logSortProducts: event<{ contentType?: string }>(
    'sortProducts',
    ['sort_products', 'SortProducts', 'Sort Products'],
    { facebook: facebookContentType },
  ),
  logViewProductDetails: event<ShownProduct>(
    'viewProductDetails',
    ['view_item', ['fb_mobile_content_view', 'ViewContent'], 'View Product Details'],
    {
      ...shownProduct,
      facebook: {
        ...shownProduct.facebook,
        fixedForRelay: {
          // A list even for one product: id "p1" gives ["p1"].
          content_ids: (params) => [productId(params)],
          content_name: productName,
          currency,
          content_type: given('contentType'),
        },
      },
    },
  ),
};
