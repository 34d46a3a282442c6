import { type BaseProduct, type Cart, type Category } from '@crunvo/records';

import { type DeepLinkParams } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getStoreListUtility } from '@/utils/cart';
import { getParametersByCountryUtility } from '@/utils/money';

import { getUserAuthenticationType } from './customer';

// What many events say beside their own: who acts, where, and what led there, at the moment of the call.

export const userType = () => ({ user_type: getUserAuthenticationType() });

export const visitor = () => ({ ...userType(), user_type2: useGlobalStore.getState().visitorType });

type StoreName = { storeId?: number; storeName?: string };

const nameStore = ({ storeId, storeName }: StoreName = {}): StoreName => ({ storeId, storeName });

export const selectedStore = () => nameStore(useStoresStore.getState().selectedStore);

export const firstStoreOf = (cart: Cart) => nameStore(getStoreListUtility(cart)[0]);

export const linkOrigin = ({ origin, campaign, medium }: DeepLinkParams = {}) => ({
  origin,
  campaign,
  medium,
});

export const getCurrency = () => getParametersByCountryUtility().currency;

export type CategoryName = Pick<Category, 'categoryId' | 'name'>;

export const nameCategory = (category?: Partial<CategoryName>) => ({
  categoryId: category?.categoryId,
  categoryName: category?.name,
});

/** "product Postres" */
export const describeContent = (categoryName?: string) => ['product', categoryName].filter(Boolean).join(' ');

export const priceChange = ({ prices }: Pick<BaseProduct, 'prices'>) => ({
  previousPrice: prices.NORMAL?.priceBeforeSale,
  currentPrice: prices.NORMAL?.netPrice,
});

/** The service in whose course coupons are seen: none, as long as the customer only looks at them. */
export const couponsWorkflow = 'Coupons';

export const getCouponType = (isPreloaded?: boolean) =>
  isPreloaded ? 'digital_coupon_preload' : 'digital_coupon';
