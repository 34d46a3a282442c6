/*
 * Defines the events of a visit, from opening the app to the offer of the day. Each pairs an event
 * name with a function that builds the payload from the caller's arguments and from circumstances
 * such as the user type or the selected store. Those are looked up inside the function, so they
 * describe the moment of the event, not of loading. The payload's keys are what the services
 * receive, hence their mixed spelling: renaming one changes the data.
 */
import { type DeepLinkParams } from '@/stores/useDeepLinksStore';
import { type VisitorType } from '@/stores/useGlobalStore';
import { getFulfillmentType } from '@/utils/catalogues';

import { linkOrigin, selectedStore, userType, visitor } from './circumstances';
import { customEvent, events, namedEvent } from './events';

// Opening the app

export const logAppOpen = customEvent('app_open', (user_type2: VisitorType) => ({
  ...userType(),
  user_type2,
}));
export const logULAppOpen = customEvent('ul_app_open', (link: DeepLinkParams) => ({
  ...linkOrigin(link),
  ...userType(),
}));
export const logCurrentUserInfoUtility = customEvent(
  'current_user',
  (user_type2: VisitorType, workflow?: string) => ({ ...userType(), user_type2, workflow }),
);

// Finding the way

export const logNavigationLinkUtility = customEvent('navigation_link_click', (navigation_link: string) => ({
  navigation_link,
  ...visitor(),
}));
export const logFooterLinkUtility = customEvent('footer_click', (footer_click_type: string) => ({
  footer_click_type,
  ...userType(),
}));
export const logHomePageBannerCTAUtility = customEvent(
  'homepage_banner_cta',
  (index: number, content: string) => ({ index, content, ...userType() }),
);
/**
 * Takes its name from the shared `events` table instead of a string of its own.
 */
export const logSelectWorkflowUtility = namedEvent(
  events.workflow.logSelectWorkflow,
  (index: number, content: string, workflow: string) => ({
    index,
    content,
    workflow,
    ...visitor(),
    ...selectedStore(),
  }),
);

// Arriving at the menu

export interface CatalogueView {
  storeId?: number;
  storeName?: string;
  workflow?: string;
  visitorType?: VisitorType;
  deepLinkCollectionParams?: DeepLinkParams;
}

/**
 * Store and visitor come from the caller here, not from `selectedStore()` and `visitor()`; what
 * the caller leaves out is undefined in the payload.
 */
export const logViewCatalogueUtility = customEvent(
  'view_catalogue',
  ({ storeId, storeName, workflow, visitorType, deepLinkCollectionParams }: CatalogueView) => ({
    workflow,
    storeName,
    storeId,
    user_type2: visitorType,
    ...linkOrigin(deepLinkCollectionParams),
    ...userType(),
  }),
);
/**
 * Sends the store as `store_id` and `store_name`, unlike `view_catalogue` with `storeId` and
 * `storeName`. `post_localization` is the string 'true', not a boolean.
 */
export const logLocalizationFinishUtility = customEvent(
  'localization_finish',
  (store_id: number, store_name: string, catalogueName?: string) => ({
    post_localization: 'true',
    store_id,
    store_name,
    order_type: getFulfillmentType(catalogueName),
    ...userType(),
  }),
);

// Its offer of the day

export const logViewOfferPopupUtility = customEvent('view_offer_popup', (workflow?: string) => ({
  workflow,
  ...visitor(),
  ...selectedStore(),
}));
/**
 * `userType` itself builds the payload, as this event has nothing to add.
 */
export const logCloseOfferPopupUtility = customEvent('close_offer_popup', userType);
export const logViewOfferProductUtility = customEvent(
  'view_offer_product',
  (productId: string, workflow?: string) => ({ productId, workflow, ...visitor(), ...selectedStore() }),
);
