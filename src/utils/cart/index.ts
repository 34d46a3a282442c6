export * from './amounts';
export * from './benefits';
export * from './paymentTaxes';
export * from './validation';
