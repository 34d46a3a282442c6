import { type PaymentMethod } from '@crunvo/records';
import { useEffect, useEffectEvent } from 'react';

import { CONSTANTS } from '@/config/constants';
import { PaymentMethodId } from '@/config/payments';
import { readText, writeText } from '@/platform/storage';
import { useCustomer } from '@/services/useCustomer';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { getOfferedMethods } from './offer';

/** Pays as the customer did last time, or else in cash. Whatever they press meanwhile counts more. */
async function restoreMethod(key: string, offered: PaymentMethod[]): Promise<void> {
  const { selectedPaymentMethodId: idBefore } = usePaymentsStore.getState();
  const remembered = Number(await readText(key));
  const isOffered = (id: number) => offered.some((method) => method.id === id);
  const [first] = offered;
  if (!first || usePaymentsStore.getState().selectedPaymentMethodId !== idBefore) return;

  const usual = isOffered(PaymentMethodId.CASH_ID) ? PaymentMethodId.CASH_ID : first.id;
  const id = isOffered(remembered) ? remembered : usual;
  usePaymentsStore.getState().setSelectedPaymentMethodId(id);
  if (id !== remembered) await writeText(key, String(id));
}

/** Chooses for an account how it paid in this country and service. Once: later choices are the customer's own. */
export function useRememberedMethod(methods: PaymentMethod[] | undefined): void {
  const { uid, isRegistered } = useCustomer();
  const { id: countryId, code } = useCountriesStore(orDefaultCountry);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const isReady = isRegistered && methods !== undefined;

  const restore = useEffectEvent(() => {
    const key = CONSTANTS.STORAGE.paymentMethod(countryId, Number(catalogueId));
    // A phone that can't remember leaves the choice to the customer.
    restoreMethod(key, getOfferedMethods(methods ?? [], code, false)).catch(() => {});
  });
  useEffect(() => {
    if (isReady) restore();
  }, [isReady, uid, countryId, catalogueId]);
}
