/*
 * Stands in for the back end in mock mode: one sample list in memory is read, added to and deleted
 * from, so the calls see each other's changes. Payments don't touch it.
 */
import { type Card } from '@crunvo/records';

import { createSampleList } from '../../sampleList';
import { type DunaCardBody, type DunaPaymentReply } from './requests';

/**
 * `details` is spread last, so the two samples keep ids 1 and 2, while a card added without an id
 * keeps the random one.
 */
const cards = createSampleList<Card & { default: boolean }>(
  (details) => ({ id: Math.ceil(Math.random() * 1e6), default: false, ...details }),
  [
    { id: 1, cardHolder: 'Eva Mora', firstSix: '411111', lastFour: '1111', company: 'visa' },
    { id: 2, cardHolder: 'Eva Mora', firstSix: '555555', lastFour: '4444', company: 'mastercard' },
  ],
);

export const mockDunaCards = cards.read;
export const mockDeleteDunaCard = cards.remove;
export const mockPostDunaCard = ({ cardHolder, cardHolderDni, cardNumber }: DunaCardBody): Card =>
  cards.add({
    cardHolder,
    cardHolderDni,
    firstSix: cardNumber.slice(0, 6),
    lastFour: cardNumber.slice(-4),
  });

/**
 * "processed" is among the statuses that `checkDUnaOrderStatus` accepts.
 */
export const mockDunaPayment = (): DunaPaymentReply => ({
  order: { payment: { data: { status: 'processed' } } },
});
