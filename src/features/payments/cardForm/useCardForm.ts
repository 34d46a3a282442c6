/*
 * Sets up the form for a typed card, with rules that depend on the country. Its starting values
 * are gathered by a hook of their own, because the derived fields and late defaults call it again
 * while the form is open.
 */
import { type UseFormReturn } from 'react-hook-form';

import { cardFormSchema, getCardFormDefaultValuesUtility, useSchemaForm } from '@/components/global/forms';
import { useFetchMercadoPagoCoDocumentsTypes } from '@/services/payments/mercadoPago/hooks';
import { useFetchUser } from '@/services/users/hooks';
import { type CardFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

export type CardForm = UseFormReturn<CardFormValues>;

/** What a card's form starts with, as far as that is known by now. */
export function useCardDefaults(): CardFormValues {
  const { code } = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const { data: documentTypes } = useFetchMercadoPagoCoDocumentsTypes();
  const userFormValues = useCheckoutStore((state) => state.userFormValues);
  return getCardFormDefaultValuesUtility(code, profile, userFormValues, documentTypes);
}

export function useCardForm(): CardForm {
  const { code } = useCountriesStore(orDefaultCountry);
  // The form takes its defaults when it is made. A profile that arrives later changes nothing here
  // and reaches the fields through useLateDefaults.
  return useSchemaForm<CardFormValues>(cardFormSchema(code), { defaultValues: useCardDefaults() });
}
