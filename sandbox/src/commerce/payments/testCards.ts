import { type Card } from '@crunvo/records';

/** What a bank says when a card is charged. `late` pays a while after it has said "pending". */
type Behaviour = 'accepted' | 'refused' | 'cvv' | 'code' | 'pending' | 'late';

export interface TestCard {
  number: string;
  /** As the offered providers name it. */
  brand: string;
  behaviour: Behaviour;
}

/** The only cards there are. Their first six and last four digits tell them apart, so no number has to be kept. */
export const testCards: TestCard[] = [
  { number: '4111111111111111', brand: 'Visa', behaviour: 'accepted' },
  { number: '5555555555554444', brand: 'Mastercard', behaviour: 'accepted' },
  { number: '378282246310005', brand: 'Amex', behaviour: 'accepted' },
  { number: '30569309025904', brand: 'Diners', behaviour: 'accepted' },
  { number: '6011111111111117', brand: 'Discover', behaviour: 'accepted' },
  { number: '3530111333300000', brand: 'JCB', behaviour: 'refused' },
  { number: '4000000000000002', brand: 'Visa', behaviour: 'refused' },
  { number: '4000000000000101', brand: 'Visa', behaviour: 'cvv' },
  { number: '4000000000003220', brand: 'Visa', behaviour: 'code' },
  { number: '4000000000000077', brand: 'Visa', behaviour: 'pending' },
  { number: '4000000000000259', brand: 'Visa', behaviour: 'late' },
];

export const findTestCard = (number: unknown): TestCard | undefined =>
  testCards.find((card) => card.number === number);

export const findBehindMask = ({ firstSix, lastFour }: Pick<Card, 'firstSix' | 'lastFour'>) =>
  testCards.find(({ number }) => number.slice(0, 6) === firstSix && number.slice(-4) === lastFour);

/** What may be kept and shown of a card. */
export function mask({ number, brand }: TestCard) {
  const firstSix = number.slice(0, 6);
  const lastFour = number.slice(-4);
  const type = brand.toLowerCase();
  return { firstSix, lastFour, number: `${firstSix}******${lastFour}`, company: type, type };
}
