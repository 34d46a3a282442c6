import { type Card } from '@crunvo/records';
import { type ReactElement } from 'react';

import { CardBrand, type CardBrandName } from '@/assets/cardBrands';
import { PaymentProviderId } from '@/config/payments';

const longestNumber = '4111 1111 1111 1111'.length;

/**
 * A card number while it is typed, in groups of four. Deleted characters stay away, also the blank that would
 * come back after a full group.
 */
export function cardNumberFormatterUtility(previousText: string, newText: string): string {
  if (newText.length < previousText.length) return newText;
  return newText.replace(/\W/g, '').replace(/.{4}/g, '$& ').slice(0, longestNumber);
}

/** An expiry date while it is typed: "1", "12", "12/3", "12/34". */
export function cardExpirationFormatUtility(_previousText: string, newText: string): string {
  const digits = newText.replaceAll('/', '');
  return digits.slice(0, 2) + (newText.length > 2 ? '/' : '') + digits.slice(2, 4);
}

export function getDateFromExpirationDateCard(expirationDate: string): { month: string; year: string } {
  const [month = '', year = ''] = expirationDate.split('/');
  return { month, year };
}

/** As providers want a number that was typed in groups. */
export const getCardDigits = (cardNumber: string): string => cardNumber.replaceAll(' ', '');

export const getMaskedCardNumberUtility = (number: string): string =>
  `${number.slice(0, 4)} **** **** ${number.slice(-4)}`;

const brandByLeadingDigits: [RegExp, CardBrandName][] = [
  [/^4/, 'visa'],
  [/^5/, 'mastercard'],
  [/^6/, 'discover'],
  [/^3[068]/, 'diners'],
  [/^3[47]/, 'amex'],
];

/** The names under which providers know the brands, in lower case. */
const brandByName: Record<string, CardBrandName> = {
  visa: 'visa',
  mastercard: 'mastercard',
  master: 'mastercard',
  diners: 'diners',
  'diners club international': 'diners',
  amex: 'amex',
  americanexpress: 'amex',
  discover: 'discover',
};

export function getCreditCardIconByTypeUtility(type: string, width?: number): ReactElement | undefined {
  const name = brandByName[type];
  return name && <CardBrand name={name} width={width} />;
}

/** The brand that a number begins with; neither icon nor type where none is known. */
export function getCreditCardIconByCardNumberUtility(cardNumber: unknown): {
  icon?: ReactElement;
  type?: CardBrandName;
} {
  if (typeof cardNumber !== 'string') return {};
  const type = brandByLeadingDigits.find(([digits]) => digits.test(cardNumber))?.[1];
  return type ? { icon: getCreditCardIconByTypeUtility(type), type } : {};
}

/** What is shown of a saved card: each provider describes its cards in its own way. */
export function getDataCardUtility(
  card: Partial<Card>,
  providerId: number | undefined,
): { owner?: string; number?: string; type?: string } {
  switch (providerId) {
    case PaymentProviderId.DUNA_ID:
    case PaymentProviderId.DE_UNA_V2_ID: {
      const { cardHolder = '', firstSix = '', lastFour = '', company = '' } = card;
      return {
        owner: cardHolder,
        number: firstSix + lastFour,
        type: company.includes('diners') ? 'diners' : company,
      };
    }
    case PaymentProviderId.ESITEF_ID:
    case PaymentProviderId.MERCADO_PAGO_CO_ID:
    case PaymentProviderId.TRANSBANK_ID:
      return { owner: 'Propietario', number: getCardDigits(card.number ?? ''), type: card.type };
    default:
      return {};
  }
}
