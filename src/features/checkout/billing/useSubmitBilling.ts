/*
 * Submits the billing form when an invoice is due and neither the order's own data nor a selected
 * record will do. Valid values go into the checkout store, and for an account they are also posted
 * as a billing record. The hook returns a function for the moment of ordering, which reads both
 * stores when it is called and not when the screen was rendered.
 */
import { type UseFormReturn } from 'react-hook-form';

import { logAddBillingInfoUtility } from '@/analytics';
import { usePostBillingData } from '@/services/billingData/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { type BillingFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { getFailureText, ReadableError } from '@/utils/failures';

/** Saves a first record for invoices. The next order finds it selected. */
function useCreateBilling() {
  const { id, name: countryName } = useCountriesStore(orDefaultCountry);
  const { mutateAsync: postBillingData } = usePostBillingData();
  // The full name is joined for the invoice while its parts travel in `additionalInfo`: Ana and
  // Ruiz give the name "Ana Ruiz" and the nickname "Ana".
  return async ({ name, lastName, address, document, documentType, email, phone }: BillingFormValues) => {
    await postBillingData({
      country: { id, name: countryName },
      default: true,
      address,
      document,
      documentType,
      email,
      name: `${name} ${lastName}`,
      nickname: name,
      phone,
      additionalInfo: { name, lastName },
    }).catch((failure) => {
      // Throwing here also skips the analytics call below, so a failed post isn't counted.
      throw new ReadableError(getFailureText(failure, 'errors.billingData.saveBillingData'));
    });
    logAddBillingInfoUtility(name);
  };
}

/** Hands in whom the invoice names, where there is one and the app doesn't know that. Only an account can keep it. */
export function useSubmitBilling(
  { handleSubmit }: UseFormReturn<BillingFormValues>,
  isInvoiceIssued: boolean,
) {
  const { isRegistered } = useCustomer();
  const createBilling = useCreateBilling();
  return async (): Promise<void> => {
    const { sameBilling, setBillingFormValues } = useCheckoutStore.getState();
    if (!isInvoiceIssued || sameBilling || useBillingDataStore.getState().selectedBillingData) return;
    await handleSubmit(async (typed) => {
      // This `default` is for the store's copy. `createBilling` picks its fields by name and sends
      // `default: true` itself.
      const values = { ...typed, default: false };
      setBillingFormValues(values);
      // The store has the values before the request starts, so they are still there if the post
      // fails.
      if (isRegistered) await createBilling(values);
    })();
  };
}
