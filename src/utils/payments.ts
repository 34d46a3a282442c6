/*
 * Turns the number of a payment method or provider into a fixed code for events and a translated
 * label for customers. Both lookups read one table, but an id it lacks ends differently: events
 * get CASH, while customers get the text of errors.paymentMethod. The country changes only the
 * label of the card machine.
 */
import { type CountryCode } from '@crunvo/records';

import { PaymentMethodId, PaymentProviderId } from '@/config/payments';
import { t, type TextKey } from '@/i18n';

import { type SelectOption } from './documents';

/** Who pays by bank transfer. */
export const entityTypesItems: SelectOption[] = [
  { value: 'individual', label: t('form.individual') },
  { value: 'association', label: t('form.association') },
];

type PaymentId = PaymentMethodId | PaymentProviderId;

/**
 * Methods and providers share these keys, so their ids must not overlap. An entry without a label
 * still names the payment in events.
 */
const paymentNames: Partial<Record<PaymentId, [nameInEvents: string, label?: TextKey]>> = {
  [PaymentMethodId.CASH_ID]: ['CASH', 'checkout.paymentMethods.cash'],
  [PaymentMethodId.CARD_ID]: ['CARD', 'checkout.paymentMethods.creditCard'],
  [PaymentMethodId.DATAPHONE_ID]: ['DATAPHONE', 'checkout.paymentMethods.dataPhone'],
  [PaymentMethodId.PSE_ID]: ['PSE', 'checkout.paymentMethods.pse'],
  [PaymentProviderId.KUSHKI_ID]: ['KUSHKI', 'checkout.providerMethods.kushki'],
  [PaymentProviderId.MERCADO_PAGO_CO_ID]: ['MERCADO_PAGO_CO', 'checkout.paymentMethods.mercadoPago'],
  [PaymentProviderId.PLACE_TO_PAY_ID]: ['PLACE_TO_PAY', 'checkout.providerMethods.placeToPay'],
  [PaymentProviderId.PAY_PHONE_ID]: ['PAY_PHONE'],
  [PaymentProviderId.TRANSBANK_ID]: ['TRANSBANK', 'checkout.providerMethods.transbank'],
  [PaymentProviderId.ESITEF_ID]: ['ESITEF', 'checkout.providerMethods.esitef'],
  [PaymentProviderId.DUNA_ID]: ['DUNA', 'checkout.providerMethods.duna'],
  [PaymentProviderId.DE_UNA_V2_ID]: ['DE_UNA', 'checkout.providerMethods.deUna'],
};

/** The card machine that comes with the order is known by other names in some countries. */
const dataphoneLabels: Partial<Record<CountryCode, TextKey>> = {
  VE: 'checkout.paymentMethods.fonoPay',
  EC: 'checkout.paymentMethods.cardAtHome',
};

const namesOf = (id: number | undefined) => paymentNames[id as PaymentId] ?? ['CASH'];

/** A payment method or provider as events name it. */
export const getPaymentMethodCodeNameByIdUtility = (id: number | undefined): string => namesOf(id)[0];

/** A payment method or provider as customers read it. */
export function getNamePaymentMethodsByIdUtility(
  id: number | undefined,
  countryCode: CountryCode | undefined,
): string {
  // This can come out as false, which is why the next line uses || and not ??. The card machine in
  // VE reads as fonoPay; CO has no local name, so the table's dataPhone label is used.
  const localLabel = id === PaymentMethodId.DATAPHONE_ID && countryCode && dataphoneLabels[countryCode];
  const label = localLabel || namesOf(id)[1];
  return label ? t(label) : t('errors.paymentMethod', { methodName: '' });
}
