export * from './defaults';
export * from './schemas';
export { useFocusOrder } from './useFocusOrder';
export { useSchemaForm } from './useSchemaForm';
export { validationMessages } from './validationMessages';
export { allowedSymbols, controlPhoneNumber, validationRules } from './validationRules';
export { currentMonth, currentYear } from './expiryRules';
export { useSubmission } from './useSubmission';
export { useJudgedDefaults } from './useJudgedDefaults';
