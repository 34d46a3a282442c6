import { type CardForm } from './useCardForm';

const typedFields = ['cardNumber', 'expirationDate', 'cvv', 'cardOwner', 'cardDocument'] as const;

/** Whether the customer has typed something of a card. Then nothing takes the form away from them. */
export const isBegun = ({ getFieldState }: CardForm): boolean =>
  typedFields.some((name) => getFieldState(name).isDirty);
