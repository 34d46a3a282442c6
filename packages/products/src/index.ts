export * from './configureProduct';
export * from './form';
export * from './money';
export * from './registerModifiersForm';
export * from './totals';
