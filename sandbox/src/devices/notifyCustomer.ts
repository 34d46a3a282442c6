import { type Sandbox } from '../server';
import { type Notice } from './Inbox';

/** Tells a customer something: it waits in their inbox, and their phone says so if they want that. */
export function notifyCustomer(
  { inbox, devices }: Sandbox,
  uid: string,
  countryId: number,
  notice: Notice,
): void {
  const { title, description, extra_data: order } = inbox.add(uid, countryId, notice);
  devices.push(uid, { text: `${title} ${description}`, data: order && { orderId: order.id } });
}
