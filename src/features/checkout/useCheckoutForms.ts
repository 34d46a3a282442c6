/*
 * Builds the forms of the checkout and returns their methods in one object. The country code
 * shapes the billing and cash schemas, while the profile, an address text and the stored user
 * values supply defaults for billing and PSE. Of the forms set up here, cash alone depends on the
 * total, so it is also judged again when that changes.
 */
import { useEffect, useEffectEvent } from 'react';

import {
  billingFormSchema,
  cashPaymentFormSchema,
  getDefaultBillingFormValuesHelper,
  getPseFormDefaultValuesUtility,
  pseFormSchema,
  tipFormSchema,
  useJudgedDefaults,
  useSchemaForm,
} from '@/components/global/forms';
import { DELIVERY } from '@/config/services';
import { useCardForm } from '@/features/payments/cardForm/useCardForm';
import { useCvvForm } from '@/features/payments/cardForm/useCvvForm';
import { type PseForm } from '@/features/payments/pse/PsePayment';
import { useFetchUser } from '@/services/users/hooks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { type BillingFormValues, type PseFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';

import { type CashForm } from './payment/CashPayment';
import { type TipForm } from './tips/TipSheet';

/** Invoices name the address that the order goes to, or else the place that it is ordered from. */
function useAddressText(): string | undefined {
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  const street = useShippingAddressStore((state) => state.selectedShippingAddress?.mainStreet);
  const place = useGeoStore((state) => state.selectedLocation?.place);
  // `||` and not `??`: an empty street or place gives way to the other one as well, not just a
  // missing one.
  return isDelivery ? street || place : place || street;
}

/** The note that the customer hands over has to cover the bill, also after that has changed. */
function useCashForm(total: number): CashForm {
  const { code } = useCountriesStore(orDefaultCountry);
  const form = useSchemaForm<{ amount: string }>(cashPaymentFormSchema(total, code), {
    defaultValues: { amount: '' },
  });
  // An effect event sees the current form without being a dependency, so a new total is the one
  // thing that starts the check. A blank amount is skipped, else a customer who has typed nothing
  // yet would be shown an error.
  const judgeAgain = useEffectEvent(() => {
    if (form.getValues('amount')) void form.trigger('amount');
  });
  // This also runs on mount, where the blank default leaves nothing to judge.
  useEffect(() => judgeAgain(), [total]);
  return form;
}

/** What the customer fills in at checkout. `total` is what they have to pay. */
export function useCheckoutForms(total: number) {
  const { code } = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const address = useAddressText();
  const billingFormMethods = useSchemaForm<BillingFormValues>(billingFormSchema(code), {
    defaultValues: getDefaultBillingFormValuesHelper(code, profile, address),
  });
  useJudgedDefaults(billingFormMethods);
  // The tip is typed as text but handed on as a number, hence the two type arguments.
  const tipFormMethods: TipForm = useSchemaForm<{ amount: string }, { amount: number }>(tipFormSchema, {
    defaultValues: { amount: '' },
  });
  const userFormValues = useCheckoutStore((state) => state.userFormValues);
  const pseFormMethods: PseForm = useSchemaForm<PseFormValues>(pseFormSchema, {
    defaultValues: getPseFormDefaultValuesUtility(profile, userFormValues),
  });
  return {
    billingFormMethods,
    cashPaymentFormMethods: useCashForm(total),
    cardPaymentFormMethods: useCardForm(),
    cvvFormMethods: useCvvForm(),
    pseFormMethods,
    tipFormMethods,
  };
}
