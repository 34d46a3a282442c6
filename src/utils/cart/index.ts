export * from './amounts';
export * from './benefitApplication';
export * from './benefits';
export * from './locateCart';
export * from './paymentTaxes';
export * from './validation';
