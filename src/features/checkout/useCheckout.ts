/*
 * Gathers everything the checkout screen needs into one hook: totals, forms, consents, and whether
 * and how to pay. The total comes first because the forms are built on it. The validity of each
 * form then goes to `useCanPay`, and the two submit functions go to `usePay`. Opening the screen
 * sets a flag in the checkout store and logs the start; closing it takes the flag back.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useFormState } from 'react-hook-form';

import { logBrazeBeginCheckoutUtility, logInitiateCheckoutUtility } from '@/analytics';
import { ECUADOR } from '@/config/countries';
import { useFetchInvoiceSettings } from '@/services/billingData/hooks';
import { useFetchUser } from '@/services/users/hooks';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

import { isInvoiceIssued } from './billing/invoicing';
import { useSubmitBilling } from './billing/useSubmitBilling';
import { useIsPhoneValid } from './delivery/useIsPhoneValid';
import { useSubmitPayment } from './payment/useSubmitPayment';
import { useCanPay } from './useCanPay';
import { useCheckoutForms } from './useCheckoutForms';
import { useCheckoutTotals } from './useCheckoutTotals';
import { usePay } from './usePay';

/**
 * Reads the stores at the moment of the call instead of subscribing, since one snapshot is enough.
 * Without a cart nothing is logged.
 */
function logStart(): void {
  const { shoppingCart } = useShoppingCartStore.getState();
  if (!shoppingCart) return;
  const workflow = useCataloguesStore.getState().selectedCatalogue.name;
  const { suggestionSource, visitorType, previousWorkflow } = useGlobalStore.getState();
  const { deepLinkCollectionParams } = useDeepLinksStore.getState();
  logInitiateCheckoutUtility({
    shoppingCart,
    workflow,
    suggestionSource,
    visitorType,
    previousWorkflow,
    deepLinkCollectionParams,
  });
  logBrazeBeginCheckoutUtility(shoppingCart, workflow, suggestionSource, deepLinkCollectionParams);
}

/** In Ecuador, DeUna handles payments, and needs the customer's consent once. */
function useDunaConsent() {
  const { code } = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const [isTicked, setIsTicked] = useState(false);
  // While the profile is loading it is undefined, which counts as not yet accepted, so in Ecuador
  // the question shows until a stored consent is known.
  const isAsked = code === ECUADOR.code && profile?.acceptIntegrationDuna !== true;
  return { isAsked, isTicked, toggleDunaTerms: setIsTicked };
}

/** All that stands between a cart and its order. */
export function useCheckout() {
  const { total, summary } = useCheckoutTotals();
  const forms = useCheckoutForms(total);
  const { billingFormMethods, cashPaymentFormMethods } = forms;
  // Each `useFormState` subscribes to one form, so the screen renders again when that form's
  // validity changes.
  const { isValid: isBillingFormValid } = useFormState({ control: billingFormMethods.control });
  const { isValid: isCashFormValid } = useFormState({ control: cashPaymentFormMethods.control });
  const { isValid: isCardFormValid } = useFormState({ control: forms.cardPaymentFormMethods.control });
  const { isValid: isCvvFormValid } = useFormState({ control: forms.cvvFormMethods.control });
  const { isValid: isPseFormValid } = useFormState({ control: forms.pseFormMethods.control });
  // Empty until the settings arrive, so those who read them must cope with missing fields.
  const { data: invoiceSettings = {} } = useFetchInvoiceSettings();
  const wantBillingInfo = useBillingDataStore((state) => state.wantBillingInfo);
  const isPhoneValid = useIsPhoneValid();
  const dunaConsent = useDunaConsent();
  const [termsAccepted, setTermsAccepted] = useState(false);

  // Consent blocks payment only where it is asked for: elsewhere `isDunaAccepted` is true without
  // a tick.
  const canPay = useCanPay({
    invoiceSettings,
    isBillingFormValid,
    isCashFormValid,
    isCardFormValid,
    isCvvFormValid,
    isPseFormValid,
    isPhoneValid,
    termsAccepted,
    isDunaAccepted: !dunaConsent.isAsked || dunaConsent.isTicked,
  });
  // Whether an invoice is issued is decided by the same function as in `useCanPay`, so the check
  // and the submission agree on it.
  const submitBilling = useSubmitBilling(
    billingFormMethods,
    isInvoiceIssued(invoiceSettings, wantBillingInfo),
  );
  // Receives all the forms, as the method chosen decides which of them matters.
  const submitPayment = useSubmitPayment(forms);
  const { isPaying, payHandler } = usePay({
    total,
    // A function rather than a value: `getValues` doesn't subscribe, so an amount read during
    // render could be out of date by the time of payment.
    getTypedCash: () => cashPaymentFormMethods.getValues('amount'),
    isDunaTicked: dunaConsent.isAsked && dunaConsent.isTicked,
    submitForms: [submitBilling, submitPayment],
  });

  // Wrapped as an effect event, so the effect below can call it with an empty dependency list and
  // the start is logged on opening, not on later renders.
  const begin = useEffectEvent(logStart);
  useEffect(() => {
    // Taken from the store without subscribing, and used again by the cleanup.
    const { setIsCheckoutOpen } = useCheckoutStore.getState();
    setIsCheckoutOpen(true);
    begin();
    return () => setIsCheckoutOpen(false);
  }, []);

  // The forms are spread in, so their names stand beside the others and must not clash: a later
  // name would replace the form.
  return {
    ...forms,
    total,
    summary,
    invoiceSettings,
    isPhoneValid,
    termsAccepted,
    // Flips the value of the present render.
    toggleTerms: () => setTermsAccepted(!termsAccepted),
    dunaConsent,
    canPay,
    isPaying,
    payHandler,
  };
}
