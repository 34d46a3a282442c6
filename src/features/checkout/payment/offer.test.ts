/*
 * Checks which methods are left for a country and a customer with or without an account. Each row
 * filters the same four methods and compares the ids, order included.
 */
import { type CountryCode } from '@crunvo/records';

import { paymentBuilders } from '@/builders';
import { PaymentMethodId } from '@/config/payments';

import { getOfferedMethods } from './offer';

const { CASH_ID, CARD_ID, DATAPHONE_ID, PSE_ID } = PaymentMethodId;

/**
 * Both fields matter: the country filter goes by `name`, the Venezuelan card rule by `id`.
 */
const methods = [
  [CASH_ID, 'CASH'],
  [CARD_ID, 'CREDIT_CARD'],
  [DATAPHONE_ID, 'DATAPHONE'],
  [PSE_ID, 'PSE'],
].map(([id, name]) => paymentBuilders.buildPaymentMethod({ id, name } as { id: number; name: string }));

// Argentina's row is anonymous and keeps the card, so the account rule is seen not to reach beyond
// Venezuela.
test.each<[string, CountryCode, boolean, number[]]>([
  ['Chile knows neither card machines at the door nor bank transfers', 'CL', false, [CASH_ID, CARD_ID]],
  ['nor does Argentina', 'AR', true, [CASH_ID, CARD_ID]],
  ['Colombia knows both', 'CO', true, [CASH_ID, CARD_ID, DATAPHONE_ID, PSE_ID]],
  ['Venezuela takes cards from accounts only', 'VE', true, [CASH_ID, DATAPHONE_ID, PSE_ID]],
  ['and an account there pays with a card', 'VE', false, [CASH_ID, CARD_ID, DATAPHONE_ID, PSE_ID]],
])('%s', (_name, country, isAnonymous, expected) => {
  expect(getOfferedMethods(methods, country, isAnonymous).map(({ id }) => id)).toEqual(expected);
});
