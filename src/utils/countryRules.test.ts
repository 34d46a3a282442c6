/*
 * Pins down choices that depend on a country or an id: which identity documents are offered, what
 * a payment method is called, and which service an id or a channel stands for. Expected payment
 * names go through t, so a change of wording does not break them.
 */
import { type CountryCode } from '@crunvo/records';

import { t } from '@/i18n';

import { checkCatalogueSelectedUtility, getCatalogueById } from './catalogues';
import { getDocumentTypeItemsByCountryCodeUtility } from './documents';
import { getNamePaymentMethodsByIdUtility, getPaymentMethodCodeNameByIdUtility } from './payments';

// Each row holds a country, the customer's documents and the card holder's, in the order of the
// list. EC has no holder list of its own, so both are equal; VE shows OTHER to holders only.
test.each<[CountryCode, string[], string[]]>([
  ['EC', ['CI', 'RUC', 'PASSPORT'], ['CI', 'RUC', 'PASSPORT']],
  ['CO', ['CI_CO', 'NIT', 'PASSPORT'], ['CI_CO']],
  ['AR', ['DNI', 'PASSPORT'], ['DNI']],
  ['VE', ['CI_VE', 'CE_VE', 'RIF', 'PASSPORT'], ['CI_VE', 'OTHER']],
])('in %s a customer and the holder of a card choose from their own documents', (code, all, holder) => {
  const values = (isCardHolder: boolean) =>
    getDocumentTypeItemsByCountryCodeUtility(code, isCardHolder).map(({ value }) => value);
  expect(values(false)).toEqual(all);
  expect(values(true)).toEqual(holder);
});

test('payments have a name for customers and one for events', () => {
  const dataphone = 10;
  const names = (['VE', 'EC', 'CL'] as const).map((code) =>
    getNamePaymentMethodsByIdUtility(dataphone, code),
  );
  expect(names).toEqual([
    t('checkout.paymentMethods.fonoPay'),
    t('checkout.paymentMethods.cardAtHome'),
    t('checkout.paymentMethods.dataPhone'),
  ]);
  // Id 8 has no name for customers in EC, so the text has an empty method name, although events
  // know the same id as PAY_PHONE.
  expect(getNamePaymentMethodsByIdUtility(8, 'EC')).toBe(t('errors.paymentMethod', { methodName: '' }));
  expect([11, 8, 99].map(getPaymentMethodCodeNameByIdUtility)).toEqual(['TRANSBANK', 'PAY_PHONE', 'CASH']);
});

test('the id that both pick-up services share is pick-up to go', () => {
  expect(getCatalogueById('3').name).toBe('PICKUP_TO_GO');
  expect(() => getCatalogueById('2')).toThrow('"2" does not correspond to a valid catalogue ID');
  // Both pick-up channels use 3, so two flags hold at once.
  expect(checkCatalogueSelectedUtility(3)).toEqual({
    isDelivery: false,
    isPickupToGo: true,
    isPickupInStore: true,
  });
});
