/*
 * Answers whether the order can be paid now, from the stores, the fetched payment methods and the
 * validity of the forms. Billing and payment are judged by a hook each, and the last hook joins
 * them with the customer, the delivery and the consent. All of it is worked out anew on render;
 * nothing is stored here, so the answer follows each of its sources.
 */
import { type InvoiceSettings } from '@crunvo/records';

import { PaymentMethodId } from '@/config/payments';
import { DELIVERY } from '@/config/services';
import { useFetchPaymentMethods } from '@/services/payments/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { isInvoiceIssued } from './billing/invoicing';
import { type CardAnswers, isValidCardPaymentMethodHelper } from './payment/cardReadiness';
import { getOfferedMethods, getProviders } from './payment/offer';

/** Whether somebody is known to whom the order can be invoiced. */
function useIsBillingReady(settings: Partial<InvoiceSettings>, isFormValid: boolean): boolean {
  const { isRegistered } = useCustomer();
  const { selectedBillingData, wantBillingInfo } = useBillingDataStore();
  const sameBilling = useCheckoutStore((state) => state.sameBilling);
  // A registered customer needs billing data selected; for a guest, `sameBilling` is enough.
  const isKnown = isRegistered ? selectedBillingData !== undefined : sameBilling;
  // One of the three suffices: no invoice is issued, the person is known, or the billing form is
  // filled in validly.
  return !isInvoiceIssued(settings, wantBillingInfo) || isKnown || isFormValid;
}

/** Whether the chosen way to pay is still offered, and knows what it must. */
function useIsPaymentReady({ isCashFormValid, isPseFormValid, ...card }: Answers): boolean {
  const { code } = useCountriesStore(orDefaultCountry);
  const { isRegistered } = useCustomer();
  // The list is empty until the methods have arrived.
  const { data: methods = [] } = useFetchPaymentMethods();
  const payments = usePaymentsStore();
  const payWithExactAmount = useCheckoutStore((state) => state.payWithExactAmount);

  const { selectedPaymentMethodId: methodId, selectedPaymentProviderId: providerId } = payments;
  // The selection lives in a store and may outlast a change of country or of sign-in, so it is
  // checked against the present offer before its own details count.
  if (!getOfferedMethods(methods, code, !isRegistered).some(({ id }) => id === methodId)) return false;
  switch (methodId) {
    case PaymentMethodId.CASH_ID:
      // With the exact amount there is nothing to type, so the cash form isn't consulted.
      return payWithExactAmount || isCashFormValid;
    case PaymentMethodId.DATAPHONE_ID:
      return true;
    case PaymentMethodId.PSE_ID:
      return isPseFormValid;
    // Two conditions: the selected provider must be among the fetched ones, and the card itself
    // must have what it needs.
    case PaymentMethodId.CARD_ID:
      return (
        getProviders(methods).some(({ id }) => id === providerId) &&
        isValidCardPaymentMethodHelper(payments, card)
      );
    // Also takes the case where no method is selected.
    default:
      return false;
  }
}

/**
 * What only the checkout screen knows. The validity of the card and CVV forms and the accepted
 * terms come in through `CardAnswers`.
 */
interface Answers extends CardAnswers {
  invoiceSettings: Partial<InvoiceSettings>;
  isBillingFormValid: boolean;
  isCashFormValid: boolean;
  isPseFormValid: boolean;
  isPhoneValid: boolean;
  isDunaAccepted: boolean;
}

/** Whether nothing is missing that the order needs. */
export function useCanPay(answers: Answers): boolean {
  const isCustomerKnown = useCheckoutStore((state) => state.userFormValues !== undefined);
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  const hasAddress = useShippingAddressStore((state) => state.selectedShippingAddress !== undefined);
  const isBillingReady = useIsBillingReady(answers.invoiceSettings, answers.isBillingFormValid);
  const isPaymentReady = useIsPaymentReady(answers);
  return (
    isCustomerKnown &&
    isBillingReady &&
    (!isDelivery || (hasAddress && answers.isPhoneValid)) &&
    isPaymentReady &&
    answers.isDunaAccepted
  );
}
