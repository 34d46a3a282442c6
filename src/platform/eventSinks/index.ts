export * as braze from './braze';
export * as facebookEvents from './facebookEvents';
export * as firebaseAnalytics from './firebaseAnalytics';
export * as segment from './segment';
export * as usageRecorder from './usageRecorder';
export { type SubscriptionState } from './braze';
export { type SegmentClient, type SegmentOptions } from './segment';
export { type UsagePage } from './usageRecorder';
