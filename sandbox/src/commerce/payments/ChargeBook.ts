import { type IsoDate, type OrderStatusOption } from '@crunvo/records';

import { type Section, type Store } from '../../store';
import { type Orders } from '../orders';
import { type Attempt, isCanceled, type PlacedOrder } from '../orders/placedOrder';

export interface BookEntry {
  id: number;
  at: IsoDate;
  kind: 'charge' | 'refund';
  orderId: number;
  /** The try to pay that it belongs to. */
  attemptId: number;
  providerId: number;
  amount: number;
  status: OrderStatusOption;
}

/**
 * Every charge and refund that a provider was asked for. An order can be charged twice, as it can outside: its
 * own record would count the second as the first, this book shows both.
 */
export class ChargeBook {
  private readonly kept: Section<{ entries: BookEntry[] }>;

  constructor(
    private readonly store: Store,
    private readonly orders: Orders,
  ) {
    this.kept = store.section('chargeBook', () => ({ entries: [] }));
    orders.onStep((order) => {
      if (isCanceled(order)) this.refund(order.id);
    });
  }

  get entries(): readonly BookEntry[] {
    return this.kept.value.entries;
  }

  /** The newest charge of an attempt. */
  find(attempt: Attempt | undefined): BookEntry | undefined {
    return this.entries.findLast(({ kind, attemptId }) => kind === 'charge' && attemptId === attempt?.id);
  }

  charge(order: PlacedOrder, { id, paymentMethodId, amount }: Attempt, status: OrderStatusOption): BookEntry {
    const entry = this.write({
      kind: 'charge',
      orderId: order.id,
      attemptId: id,
      providerId: paymentMethodId,
      amount,
      status: 'PENDING',
    });
    if (status !== 'PENDING') this.settle(entry, status);
    return entry;
  }

  /** The bank has made up its mind, which it does once. What it says after a reset concerns nobody. */
  settle(entry: BookEntry, status: OrderStatusOption): void {
    if (entry.status !== 'PENDING' || !this.entries.includes(entry)) return;
    entry.status = status;
    if (status === 'APPROVED') {
      const order = this.orders.markPaid(entry.orderId);
      if (!order || isCanceled(order)) this.refund(entry.orderId);
    } else if (this.orders.get(entry.orderId)?.attempts.at(-1)?.id === entry.attemptId) {
      this.orders.markRejected(entry.orderId);
    }
    this.store.save();
  }

  /** All that was paid for an order goes back, once. */
  private refund(orderId: number): void {
    const of = (kind: BookEntry['kind']) =>
      this.entries.filter((entry) => entry.orderId === orderId && entry.kind === kind);
    const paid = of('charge').filter(({ status }) => status === 'APPROVED');
    paid
      .slice(of('refund').length)
      .forEach(({ attemptId, providerId, amount }) =>
        this.write({ kind: 'refund', orderId, attemptId, providerId, amount, status: 'APPROVED' }),
      );
  }

  private write(entry: Omit<BookEntry, 'id' | 'at'>): BookEntry {
    const { entries } = this.kept.value;
    const written = { ...entry, id: entries.length + 1, at: new Date().toISOString() };
    entries.push(written);
    this.store.save();
    return written;
  }
}
