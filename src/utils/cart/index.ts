export * from './amounts';
export * from './benefits';
export * from './locateCart';
export * from './paymentTaxes';
export * from './validation';
