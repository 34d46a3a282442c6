import { type Card } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { readText, removeText, writeText } from '@/platform/storage';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

const keyOf = (providerId: number) =>
  CONSTANTS.STORAGE.selectedCard(orDefaultCountry(useCountriesStore.getState()).id, providerId);

/** The card that an account pays with at a provider, as that provider has described it. */
export async function readRememberedCard(providerId: number): Promise<Card | undefined> {
  const text = await readText(keyOf(providerId));
  return text ? (JSON.parse(text) as Card) : undefined;
}

/** What pays with it stays with the provider's list. */
export const rememberCard = (
  providerId: number,
  { token, paymentToken, authCode, ...card }: Card,
): Promise<void> => writeText(keyOf(providerId), JSON.stringify(card));

export const forgetRememberedCard = (providerId: number): Promise<void> => removeText(keyOf(providerId));
