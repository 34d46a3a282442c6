/*
 * Ties a consent box to `sameBilling` in the checkout store and mounts the billing fields while
 * that is false. `useSubmitBilling` reads the same flag, so the box also decides whether the
 * fields are submitted.
 */
import { FormProvider, type UseFormReturn } from 'react-hook-form';

import { Consent } from '@/components/global/Consent';
import { t } from '@/i18n';
import { type BillingFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';

import { BillingInfoFormFields } from '../../profile/billing/BillingInfoFormFields';

/** Whoever orders without an account is invoiced as the one who orders, or names somebody else. */
export function AnonymousBillingInfoForm({
  billingFormMethods,
}: {
  /**
   * Owned by the caller, so the form object outlives the fields, which unmount when the box is
   * ticked.
   */
  billingFormMethods: UseFormReturn<BillingFormValues>;
}) {
  const { sameBilling, setSameBilling } = useCheckoutStore();
  return (
    <>
      <Consent
        isGiven={sameBilling}
        onChange={setSameBilling}
        pieces={[{ text: t('checkout.isSameDataForBilling') }]}
      />
      {!sameBilling && (
        <FormProvider {...billingFormMethods}>
          <BillingInfoFormFields method="POST" hideButton />
        </FormProvider>
      )}
    </>
  );
}
