export * from './account';
export * from './braze/coupons';
export { checkActiveBrazeHelper } from './braze/gate';
export * from './braze/menu';
export * from './braze/orders';
export {
  initializeUser,
  setCustomUserAttributesBraze,
  setEmailNotificationSubscriptionType,
  setPushNotificationSubscriptionType,
  setUserAttributesBraze,
  unsubscribeUser,
} from './braze/profile';
export * from './cart';
export {
  getBenefitsNames,
  getProductsFromAllStoresHelper,
  getProductsFromShoppingCartHelper,
  mapProductToGoogleItem,
} from './cartLists';
export * from './checkout';
export * from './coupons';
export * from './customer';
export { events, getActiveVendor, type SegmentClient, updateActiveVendor } from './events';
export * from './orders';
export * from './places';
export * from './products';
export {
  forgetUserUtility,
  segmentProvider,
  updateProvidersConfig,
  updateSegmentProvidersMethods,
} from './providers';
export * from './useSetupAnalytics';
export * from './visits';
