/*
 * Keeps a small form in step with the card chosen in the payments store: a saved card's number is
 * written into it and the code is checked against that.
 */
import { useEffect } from 'react';
import { type UseFormReturn } from 'react-hook-form';

import { cvvFormSchema, useSchemaForm } from '@/components/global/forms';
import { PaymentProviderId } from '@/config/payments';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

export type CvvForm = UseFormReturn<{ cardNumber: string; cvv: string }>;

const empty = { cardNumber: '', cvv: '' };

/** MercadoPago wants the code of a saved card with each payment. Its number says how long the code is. */
export function useCvvForm(): CvvForm {
  const form = useSchemaForm<typeof empty>(cvvFormSchema, { defaultValues: empty });
  // Undefined for a typed card or another provider, and then the effect leaves the form alone.
  const cardNumber = usePaymentsStore(({ selectedCard, selectedPaymentProviderId: providerId }) =>
    providerId === PaymentProviderId.MERCADO_PAGO_CO_ID ? selectedCard?.saved?.number : undefined,
  );
  const { reset, setValue, trigger } = form;
  useEffect(() => {
    if (!cardNumber) return;
    setValue('cardNumber', cardNumber);
    void trigger('cvv');
    // Runs before another number is written, so the code typed for the previous card is gone by
    // then.
    return () => reset(empty);
  }, [cardNumber, reset, setValue, trigger]);
  return form;
}
