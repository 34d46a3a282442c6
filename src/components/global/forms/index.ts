export * from './defaults';
export * from './schemas';
export { useSchemaForm } from './useSchemaForm';
export { validationMessages } from './validationMessages';
export { allowedSymbols, controlPhoneNumber, validationRules } from './validationRules';
export { currentMonth, currentYear } from './expiryRules';
