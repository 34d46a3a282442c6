/*
 * Builds the Braze senders for signing in, browsing the menu and promotions. Each constant is the
 * function that brazeEvent returns for an event name and, where details are needed, a describe
 * function. A call hands its arguments to describe, and the result becomes the event's properties.
 * This happens inside the gate, so for an anonymous user or a country outside the list describe
 * does not run at all.
 */
import { type BaseProduct } from '@crunvo/records';

import { useGlobalStore } from '@/stores/useGlobalStore';
import { getPricesByCategoryUtility } from '@/utils/products';

import { type CategoryName, getCurrency, linkOrigin } from '../circumstances';
import { type CategoryChoice } from '../products';
import { type CatalogueView } from '../visits';
import { brazeEvent } from './gate';

// Twins of the app's other events. What they say differs on purpose: campaigns are built on it.

// Account

const byMethod = (method: string) => ({ method });

export const logBrazeLogInUtility = brazeEvent('log_in', byMethod);
export const logBrazeSignUpUtility = brazeEvent('sign_up', byMethod);

/**
 * Spread into several events. Without a category both keys are still there, with undefined as
 * their value.
 */
const describeCategory = (category?: CategoryName) => ({
  category_id: category?.categoryId,
  category_name: category?.name,
});

// Menu

export const logBrazeViewCatalogueUtility = brazeEvent(
  'view_catalogue',
  ({ storeId, storeName, workflow, deepLinkCollectionParams, visitorType }: CatalogueView) => ({
    workflow,
    select_workflow: workflow,
    store_name: storeName,
    store_id: storeId,
    user_type2: visitorType,
    ...linkOrigin(deepLinkCollectionParams),
  }),
);
/**
 * The store goes out as storeName and storeId here but as store_name and store_id in
 * view_catalogue, so a rename changes what Braze receives.
 */
export const logBrazeSelectCategoryUtility = brazeEvent(
  'select_category',
  ({ category, workflow, visitorType, storeName, storeId, deepLinkCollectionParams }: CategoryChoice) => ({
    ...describeCategory(category),
    workflow,
    user_type2: visitorType,
    storeName,
    ...linkOrigin(deepLinkCollectionParams),
    storeId,
  }),
);
/**
 * The names travel as one JSON string: products A and B become ["A","B"], and an empty list
 * becomes [].
 */
export const logBrazeProductImpressionsUtility = brazeEvent(
  'product_impressions',
  (products: Pick<BaseProduct, 'name'>[], workflow?: string) => ({
    products: JSON.stringify(products.map(({ name }) => name)),
    currency: getCurrency(),
    workflow,
  }),
);
export const logBrazeProductSelectUtility = brazeEvent(
  'select_item',
  (
    { attributes, name }: Pick<BaseProduct, 'attributes' | 'name'>,
    workflow?: string,
    category?: CategoryName,
  ) => ({
    ...describeCategory(category),
    product_id: attributes.externalId,
    product_name: name,
    workflow,
  }),
);
export const logBrazeProductViewUtility = brazeEvent(
  'view_item',
  (
    category: CategoryName,
    { attributes, prices }: Pick<BaseProduct, 'attributes' | 'prices'>,
    source: 'deep_link' | 'organic',
  ) => ({
    content_type: 'product',
    product_id: attributes.externalId,
    price: getPricesByCategoryUtility(prices),
    currency: getCurrency(),
    ...describeCategory(category),
    source,
  }),
);
/**
 * getState reads the visitor type at the moment of the call, so this works outside React
 * components too.
 */
export const logBrazeSelectedWorkflowUtility = brazeEvent(
  'select_workflow',
  (index: number, content: string) => ({
    index,
    content,
    user_type2: useGlobalStore.getState().visitorType,
  }),
);

const named = ({ title }: { title: string }) => ({ promotion_name: title });

export const logBrazePromotionImpressionsUtility = brazeEvent('promotion_impression', named);
export const logBrazeSelectPromotionUtility = brazeEvent('select_promotion', named);
export const logBrazeOutOfCoverageCouponUtility = brazeEvent('out_of_coverage');
