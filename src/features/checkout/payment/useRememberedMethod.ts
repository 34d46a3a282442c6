/*
 * Restores from the phone how an account last paid: first the method, then, for cards, the
 * provider and the card. The second step depends on the first, as it reads the method from the
 * store. Reading storage takes time, so both steps note the store's state beforehand and give up
 * if it has changed meanwhile.
 */
import { type PaymentMethod } from '@crunvo/records';
import { useEffect, useEffectEvent } from 'react';

import { CONSTANTS } from '@/config/constants';
import { PaymentMethodId } from '@/config/payments';
import { getShownCard } from '@/features/payments/chosenCard';
import { rememberCard } from '@/features/payments/savedCards/rememberedCard';
import { selectWithUsualCard } from '@/features/payments/savedCards/useChooseProvider';
import { useReadCards } from '@/features/payments/savedCards/useSavedCards';
import { readText, writeText } from '@/platform/storage';
import { useCustomer } from '@/services/useCustomer';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { getOfferedMethods, getProviders } from './offer';

/** Pays as the customer did last time, or else in cash. Whatever they press meanwhile counts more. */
async function restoreMethod(key: string, offered: PaymentMethod[]): Promise<void> {
  const { selectedPaymentMethodId: idBefore } = usePaymentsStore.getState();
  // Text that isn't a number becomes NaN, which equals no offered id and so leads to the usual
  // method.
  const remembered = Number(await readText(key));
  const isOffered = (id: number) => offered.some((method) => method.id === id);
  const [first] = offered;
  if (!first || usePaymentsStore.getState().selectedPaymentMethodId !== idBefore) return;

  const usual = isOffered(PaymentMethodId.CASH_ID) ? PaymentMethodId.CASH_ID : first.id;
  // Somebody whose entry says PSE, where PSE isn't offered, gets cash, or the first method if cash
  // is missing too. The entry is then overwritten, so the next read finds a method that is
  // offered.
  const id = isOffered(remembered) ? remembered : usual;
  usePaymentsStore.getState().setSelectedPaymentMethodId(id);
  if (id !== remembered) await writeText(key, String(id));
}

/** Takes the provider and the card of the last order, unless a card is chosen already. */
async function restoreCard(
  key: string,
  methods: PaymentMethod[],
  readCards: ReturnType<typeof useReadCards>,
): Promise<void> {
  const isOffered = (id: number | undefined) => getProviders(methods).some((provider) => provider.id === id);
  const before = usePaymentsStore.getState();
  const { selectedPaymentMethodId: methodId, selectedPaymentProviderId: chosenId } = before;
  if (methodId !== PaymentMethodId.CARD_ID) return;
  // With an offered provider and a card to show, nothing is left to restore.
  if (isOffered(chosenId) && getShownCard(before)) return;

  // A provider already chosen goes before the stored one, as long as it is still offered.
  const providerId = chosenId && isOffered(chosenId) ? chosenId : Number(await readText(key));
  if (!isOffered(providerId)) return;
  const { selectedPaymentProviderId: idByNow, selectedCard } = usePaymentsStore.getState();
  // Cards are compared by reference, so another card object set during the read counts as a new
  // choice, even with equal contents.
  if (idByNow !== chosenId || selectedCard !== before.selectedCard) return;
  const card = await selectWithUsualCard(providerId, readCards);
  if (card) await rememberCard(providerId, card);
}

/** Chooses for an account how it paid in this country and service. Once: later choices are the customer's own. */
export function useRememberedMethod(methods: PaymentMethod[] | undefined): void {
  const { uid, isRegistered } = useCustomer();
  const { id: countryId, code } = useCountriesStore(orDefaultCountry);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const readCards = useReadCards();
  const isReady = isRegistered && methods !== undefined;

  // An effect event sees the methods and country code of the latest render without being a
  // dependency. A reload that brings a new list therefore doesn't restore again over the
  // customer's choice; a change of account, country or catalogue does.
  const restore = useEffectEvent(async () => {
    const { paymentMethod, paymentProvider } = CONSTANTS.STORAGE;
    // `false` because this runs for accounts only, so Venezuela's cards stay in the list.
    const offered = getOfferedMethods(methods ?? [], code, false);
    await restoreMethod(paymentMethod(countryId, Number(catalogueId)), offered);
    await restoreCard(paymentProvider(countryId, Number(catalogueId)), offered, readCards);
  });
  useEffect(() => {
    // A phone that can't remember leaves the choice to the customer.
    if (isReady) restore().catch(() => {});
  }, [isReady, uid, countryId, catalogueId]);
}
