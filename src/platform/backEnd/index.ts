export * from './apiErrors';
export * from './headers';
export * from './httpClient';
