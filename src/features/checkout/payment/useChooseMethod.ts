/*
 * Gives the radio buttons a function that stores the chosen method, logs it and, for an account,
 * writes it to the phone, where `useRememberedMethod` finds it. The previous method is read before
 * it is overwritten, because the log compares the two.
 */
import { logChangePaymentTypeUtility, logSelectPaymentTypeUtility } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { getShoppingCartTotal } from '@/platform/cartEngine';
import { writeText } from '@/platform/storage';
import { useCustomer } from '@/services/useCustomer';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';

function logChoice(previousId: number, id: number): void {
  const { shoppingCart } = useShoppingCartStore.getState();
  const orderTotal = shoppingCart ? getShoppingCartTotal(shoppingCart).total : 0;
  // Zero or less means that nothing was chosen before. From 0 to 2 logs a selection, from 2 to 3 a
  // change, and 2 pressed again logs nothing.
  if (previousId <= 0) logSelectPaymentTypeUtility(id, orderTotal);
  else if (previousId !== id) logChangePaymentTypeUtility(previousId, id, orderTotal);
}

/** Takes a way to pay. An account finds it again with the next order of this service. */
export function useChooseMethod(): (id: number) => void {
  const { isRegistered } = useCustomer();
  const { id: countryId } = useCountriesStore(orDefaultCountry);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  return (id) => {
    const { selectedPaymentMethodId: previousId, setSelectedPaymentMethodId } = usePaymentsStore.getState();
    setSelectedPaymentMethodId(id);
    logChoice(previousId, id);
    // Even a press on the method already chosen sets this back, which hides the field for the
    // note.
    useCheckoutStore.getState().setPayWithExactAmount(true);
    // Each pair of country and catalogue has an entry of its own. If writing fails, the choice
    // still holds in the store.
    if (isRegistered)
      writeText(CONSTANTS.STORAGE.paymentMethod(countryId, Number(catalogueId)), String(id)).catch(() => {});
  };
}
