export * from './geocoder';
export * from './google';
export * from './position';
