export { events } from './catalogue';
export { Providers } from './core/providers';
export { getActiveVendor, initAnalytics, updateActiveVendor } from './core/setup';

export { type ProductLine } from './core/commerce';
export { type EventParams, type LogFunction } from './core/event';
export { type Identity } from './core/handlers';
export { type FacebookSdk, type FirebaseSdk, type SegmentClient, type SegmentSdk } from './core/providers';
export { type ConversionsApiConfig } from './core/relay';
