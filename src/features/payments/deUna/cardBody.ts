/*
 * Gathers from the form, the profile and several stores what DeUna needs to register a card. The
 * stores are read at the moment of the call and not subscribed to, so these functions work outside
 * of components. What is required goes through need, which stops at the first gap with a sentence
 * for the customer; nothing is sent from here.
 */
import { type User } from '@crunvo/records';

import { t, type TextKey } from '@/i18n';
import { type AnonymousPayer, type DunaCardBody } from '@/services/payments/deUna/requests';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { type CardFormValues, useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { getCardDigits } from '@/utils/cards';
import { ReadableError } from '@/utils/failures';

/**
 * Empty text and 0 count as missing too, not just undefined.
 */
function need<Value>(value: Value | undefined, otherwise: TextKey): NonNullable<Value> {
  if (!value) throw new ReadableError(t(otherwise));
  return value;
}

export function getAnonymousPayer(): AnonymousPayer {
  // DeUna's field is "lastname", so the name is taken out and put back under that key. Without any
  // form values the result is just an empty lastname.
  const { lastName, ...user } = useCheckoutStore.getState().userFormValues ?? {};
  return { ...user, lastname: lastName ?? '' };
}

/** What DeUna has to know of a card. Fails with what is missing. */
export function buildDunaCardBody(
  typed: CardFormValues | undefined,
  profile: User | undefined,
): DunaCardBody {
  const card = need(typed, 'errors.cardFormValues');
  const { selectedCountry } = useCountriesStore.getState();
  const countryId = need(selectedCountry?.id, 'errors.cards.generalMessage');
  const uid = need(useAuthStore.getState().uid, 'errors.notAuthenticated');
  const isRegistered = hasAccount(useAuthStore.getState());
  const { userFormValues } = useCheckoutStore.getState();
  // With || an empty number in the profile also gives way to the one from the form; ?? would keep
  // it and fail.
  const phone = need(profile?.phone?.number || userFormValues?.phone, 'errors.phoneIsRequired');
  const storeAddress = need(useStoresStore.getState().selectedStore?.address, 'errors.mainStreetIsRequired');
  const country = need(selectedCountry?.code, 'errors.countryCodeIsRequired');
  // The city is never missing: without a location, or with an empty name, it is Quito. It serves
  // as the state as well.
  const city = useGeoStore.getState().selectedLocation?.city?.name || 'Quito';
  return {
    expiryMonth: card.expirationMonth,
    expiryYear: `20${card.expirationYear}`,
    cardHolder: need(card.cardOwner, 'errors.cardOwnerIsRequired'),
    cardHolderDni: need(card.cardDocument, 'errors.cardDocumentIsRequired'),
    cardNumber: getCardDigits(card.cardNumber),
    cardCvv: card.cvv,
    address1: useShippingAddressStore.getState().selectedShippingAddress?.mainStreet ?? storeAddress,
    zip: '001100',
    city,
    state: city,
    country,
    phone,
    countryId,
    ...(!isRegistered && { user: { ...getAnonymousPayer(), uid } }),
  };
}
