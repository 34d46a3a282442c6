import { useEffect, useEffectEvent } from 'react';
import { useWatch } from 'react-hook-form';

import { useFetchMercadoPagoCoDocumentsTypes } from '@/services/payments/mercadoPago/hooks';
import { getCreditCardIconByCardNumberUtility, getDateFromExpirationDateCard } from '@/utils/cards';

import { type CardForm, useCardDefaults } from './useCardForm';

/** What follows from the fields that the customer sees. */
export function useDerivedFields({ control, getValues, setValue, trigger }: CardForm): void {
  const [cardNumber, expirationDate, cardOwner, cardDocument] = useWatch({
    control,
    name: ['cardNumber', 'expirationDate', 'cardOwner', 'cardDocument'],
  });
  const own = useCardDefaults();

  const { type: cardType = '' } = getCreditCardIconByCardNumberUtility(cardNumber);
  useEffect(() => {
    setValue('cardType', cardType);
    // Brands differ in how long their code is.
    if (getValues('cvv')) void trigger('cvv');
  }, [cardType, getValues, setValue, trigger]);

  const { month, year } = getDateFromExpirationDateCard(expirationDate);
  useEffect(() => {
    setValue('expirationMonth', month, { shouldValidate: month !== '' });
    setValue('expirationYear', year, { shouldValidate: year !== '' });
  }, [month, year, setValue]);

  // Somebody else's card is sent with their name.
  const isOwn = cardOwner === own.cardOwner && cardDocument === own.cardDocument;
  useEffect(() => setValue('sameInfoInCard', isOwn), [isOwn, setValue]);
}

const ofHolder = ['cardOwner', 'cardDocument', 'cardDocumentType'] as const;

/** Fills in the holder when more is known of them, but never what the customer has changed. */
export function useLateDefaults({ getFieldState, getValues, resetField, trigger }: CardForm): void {
  const { cardOwner, cardDocument, cardDocumentType } = useCardDefaults();
  const { data: documentTypes } = useFetchMercadoPagoCoDocumentsTypes();

  const fillIn = useEffectEvent(() => {
    const known = { cardOwner, cardDocument, cardDocumentType };
    // Until the provider has named its documents, the list shows ours.
    const isTypeUnknown = documentTypes?.some(({ id }) => id === getValues('cardDocumentType')) === false;
    for (const name of ofHolder) {
      const isOutdated = !getFieldState(name).isDirty || (name === 'cardDocumentType' && isTypeUnknown);
      if (!isOutdated || getValues(name) === known[name]) continue;
      resetField(name, { defaultValue: known[name] });
      if (known[name].trim()) void trigger(name);
    }
  });
  useEffect(() => fillIn(), [cardOwner, cardDocument, cardDocumentType, documentTypes]);
}
