import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

/** What was typed of cards and bank accounts serves one payment, however often that is tried. */
export function forgetTypedCard(): void {
  useCheckoutStore.setState({
    cardFormValues: undefined,
    cvvFormValues: undefined,
    pseFormValues: undefined,
  });
  usePaymentsStore.getState().setPseudoSelectedCard(undefined);
}
