import { getPaymentTaxes } from '@crunvo/cart-engine';
import { type Cart, type PaymentMethod, type PaymentTaxes } from '@crunvo/records';

/** What paying in cash adds to an order. `withOldIGTF`, the remote flag of that name, taxes the delivery too. */
export const calculatePaymentTaxesHelper = (
  paymentMethodId: number | undefined,
  cart: Cart | undefined,
  paymentMethods: PaymentMethod[] | undefined,
  withOldIGTF = false,
): PaymentTaxes | undefined => getPaymentTaxes(paymentMethodId, cart, paymentMethods, withOldIGTF);
