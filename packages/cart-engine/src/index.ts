export * from './locator';
export * from './serverContract';
