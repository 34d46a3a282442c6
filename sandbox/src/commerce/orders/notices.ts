/*
 * Listens to the steps of orders and sends a mail, a push message or both, as the step's
 * `notification` asks. `addNotices` registers one listener on the sandbox's orders; `writeMail`
 * puts together the text from the step's wording, the cart's lines and the bill.
 */
import { getShoppingCartProducts } from '@crunvo/cart-engine';
import { writePrice } from '@crunvo/products';
import { type StepWorkflow } from '@crunvo/records';

import { notifyCustomer } from '../../devices/notifyCustomer';
import { type Sandbox } from '../../server';
import { getSequence } from './describeOrder';
import { getBillOf, getMarketOf, getStoreOf, type PlacedOrder } from './placedOrder';

function writeMail(order: PlacedOrder, { title_frontend, description_frontend }: StepWorkflow): string {
  const lines = getShoppingCartProducts(order.cart).map(({ amount, name }) => `${amount} × ${name}`);
  const { total } = getBillOf(order);
  return [
    `Hola, ${order.user.name ?? ''}:`,
    `${title_frontend} ${description_frontend}`,
    `Pedido ${getSequence(order)}, ${getStoreOf(order).storeName}`,
    ...lines,
    `Total: ${writePrice(getMarketOf(order).country.code, total)}`,
  ].join('\n');
}

/** Tells customers how their orders come along, where a step says so. */
export function addNotices(sandbox: Sandbox): void {
  const { orders, outbox, identities } = sandbox;
  orders.onStep((order, step) => {
    const { title_frontend: title, description_frontend: description, notification } = step;
    // The address given with the order goes before that of the account. If neither exists the mail
    // is left out, but the push message, which goes by uid, is still sent.
    const to = order.user.email ?? identities.get(order.uid)?.email;
    if (notification?.send_mail && to)
      outbox.sendMail({ to, subject: `${title} ${getSequence(order)}`, text: writeMail(order, step) });
    if (notification?.send_push)
      notifyCustomer(sandbox, order.uid, getMarketOf(order).country.id, { title, description });
  });
}
