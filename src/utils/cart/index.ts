export * from './amounts';
export * from './benefitApplication';
export * from './benefits';
export * from './describeLines';
export * from './locateCart';
export * from './origin';
export * from './paymentTaxes';
export * from './validation';
