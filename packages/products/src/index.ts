export * from './configureProduct';
export * from './currencies';
export * from './form';
export * from './money';
export * from './registerModifiersForm';
export * from './totals';
