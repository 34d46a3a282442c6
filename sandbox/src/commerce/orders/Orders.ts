import {
  type ActivityEntry,
  type Benefit,
  type CountryCode,
  type NumericText,
  type OrderStatusOption,
  type StepCode,
  type StepWorkflow,
} from '@crunvo/records';
import { randomBytes } from 'node:crypto';

import { type Documents } from '../../liveData/documents';
import { type LiveValues } from '../../liveData/liveValues';
import { type Section, type Store } from '../../store';
import { findCart } from '../carts/ownCarts';
import { type Coupons } from '../coupons';
import {
  type Attempt,
  getBillOf,
  getMarketOf,
  getSoonest,
  getStepOf,
  getWorkflowOf,
  isCanceled,
  isPaidOnDelivery,
  isUnderWay,
  isWaitingForPayment,
  type PlacedOrder,
  type Placement,
  wasAccepted,
} from './placedOrder';
import { toOrderStep } from './workflows';

/** The way of every order that is not canceled. */
const way: StepCode[] = ['RECEIVED', 'ORDERED', 'TO_ASSIGN', 'ON_ROUTE', 'DISPATCHED'];

/** How long phones can still follow an order that is over. */
const lastLiveMs = 60_000;

/** An order that was over before anybody could follow it. */
export interface PastOrder extends Placement, Pick<PlacedOrder, 'placedAt' | 'steps'> {
  payment: Pick<Attempt, 'amount' | 'status'>;
  rating?: Omit<ActivityEntry, 'id' | 'relatedEntityId'>;
}

type StepListener = (order: PlacedOrder, step: StepWorkflow) => void;

/** The books of all orders. Each step reaches the record and the live tree at once. */
export class Orders {
  private readonly kept: Section<{ lastId: number; all: PlacedOrder[] }>;
  private readonly pace: Section<{ secondsPerStep?: number }>;
  private readonly listeners: StepListener[] = [];

  constructor(
    private readonly store: Store,
    private readonly documents: Documents,
    private readonly liveValues: LiveValues,
    private readonly coupons: Coupons,
    secondsPerStep?: number,
  ) {
    this.kept = store.section('orders', () => ({ lastId: 310_000, all: [] }));
    this.pace = store.section('orderPace', () => ({ secondsPerStep }));
  }

  /** Every order, the newest first. */
  get all(): PlacedOrder[] {
    return [...this.kept.value.all].reverse();
  }

  get(orderId: number): PlacedOrder | undefined {
    return this.kept.value.all.find(({ id }) => id === orderId);
  }

  /** Finds nothing under an id that belongs to somebody else. */
  getOwn(uid: string, orderId: number): PlacedOrder | undefined {
    const order = this.get(orderId);
    return order?.uid === uid ? order : undefined;
  }

  of(uid: string): PlacedOrder[] {
    return this.all.filter((order) => order.uid === uid);
  }

  /** Orders that wait for their payment: at most one for each service of a country. */
  waiting(uid: string, vendorId: NumericText, channelId: number): PlacedOrder[] {
    return this.of(uid).filter(
      (order) =>
        isWaitingForPayment(order) &&
        getMarketOf(order).vendorId === vendorId &&
        order.cart.channelId === channelId,
    );
  }

  /**
   * Writes an order down and starts its payment. One cart makes one order: sent again while it waits, it takes
   * the place of the first.
   */
  place(placement: Placement): PlacedOrder {
    const { uid, cart } = placement;
    const waiting = this.waiting(uid, getMarketOf(placement).vendorId, cart.channelId);
    const earlier = waiting.find((order) => order.cart.id === cart.id);
    waiting.filter((order) => order !== earlier).forEach((order) => this.cancel(order));

    const order: PlacedOrder = {
      // Whatever its customer corrects afterwards, it goes where it was ordered to.
      ...structuredClone(placement),
      id: earlier?.id ?? ++this.kept.value.lastId,
      secret: earlier?.secret ?? randomBytes(12).toString('hex'),
      placedAt: new Date().toISOString(),
      attempts: (earlier?.attempts ?? []).map((attempt) => ({ ...attempt, status: 'REJECTED' })),
      steps: earlier?.steps ?? [],
    };
    order.attempts.push({
      id: order.id * 10 + order.attempts.length,
      paymentMethodId: order.paymentMethodId,
      amount: getBillOf(order).total,
      status: 'PENDING',
      at: order.placedAt,
    });
    const { value } = this.kept;
    value.all = [...value.all.filter((other) => other !== earlier), order];
    if (isPaidOnDelivery(order.paymentMethodId)) this.accept(order);
    else if (!earlier) this.enter(order, 'START');
    this.store.save();
    return order;
  }

  /** A provider has the money: the restaurant gets the order. Told twice, it counts once. */
  markPaid(orderId: number): PlacedOrder | undefined {
    const order = this.get(orderId);
    if (!order) return undefined;
    const isAwaited = isWaitingForPayment(order);
    // Money that comes for a canceled order is noted too: it has to go back.
    if (isAwaited || isCanceled(order)) this.settlePayment(order, 'APPROVED');
    if (isAwaited) this.accept(order);
    return order;
  }

  /** A provider has refused the payment. The order waits on, for another try. */
  markRejected(orderId: number): PlacedOrder | undefined {
    const order = this.get(orderId);
    if (order && isWaitingForPayment(order)) this.settlePayment(order, 'REJECTED');
    return order;
  }

  /** What it has used of a coupon is the customer's again. */
  cancel(order: PlacedOrder): void {
    if (isCanceled(order)) return;
    if (wasAccepted(order))
      order.cart.benefits?.forEach((benefit) =>
        this.coupons.giveBack(order.uid, getMarketOf(order).vendorId, benefit),
      );
    this.enter(order, 'CANCELED');
  }

  /** One step further, as far as there is one. */
  advance(order: PlacedOrder): void {
    const next = way[way.indexOf(getStepOf(order).code) + 1];
    if (!next || !isUnderWay(order)) return;
    if (next === 'DISPATCHED') this.settlePayment(order, 'APPROVED');
    this.enter(order, next);
  }

  get secondsPerStep(): number | undefined {
    return this.pace.value.secondsPerStep;
  }

  /** How long an order stays at each step; undefined stops all of them. */
  setPace(secondsPerStep: number | undefined): void {
    this.pace.value.secondsPerStep = secondsPerStep;
    this.store.save();
  }

  /** Moves every order on whose step has lasted long enough. What has been over for a while isn't live any more. */
  passTime(now = Date.now()): void {
    const lasted = ({ steps }: PlacedOrder) => now - Date.parse(steps.at(-1)?.at ?? '');
    const { all } = this.kept.value;
    all
      .filter((order) => getStepOf(order).category === 'DONE' && lasted(order) >= lastLiveMs)
      .filter((order) => this.liveValues.read(liveBranchOf(order)))
      .forEach((order) => this.liveValues.delete(liveBranchOf(order)));
    const seconds = this.secondsPerStep;
    if (seconds === undefined) return;
    all
      .filter((order) => isUnderWay(order) && lasted(order) >= seconds * 1000)
      .forEach((order) => this.advance(order));
  }

  /** Writes down what happened before all that the books hold, the oldest first. */
  remember(past: PastOrder[]): void {
    const { value } = this.kept;
    const remembered = past.map(({ payment, rating, ...order }): PlacedOrder => {
      const id = ++value.lastId;
      const { paymentMethodId, placedAt: at } = order;
      return {
        ...order,
        id,
        secret: randomBytes(12).toString('hex'),
        attempts: [{ id: id * 10, paymentMethodId, at, ...payment }],
        rating: rating && { ...rating, id, relatedEntityId: String(id) },
      };
    });
    value.all = [...remembered, ...value.all];
    this.store.save();
  }

  change(order: PlacedOrder, changes: Partial<PlacedOrder>): void {
    Object.assign(order, changes);
    this.store.save();
  }

  /** The orders of a country change hands: whoever ordered without an account has one now. */
  move(from: string, to: string, code: CountryCode): void {
    this.of(from)
      .filter((order) => getMarketOf(order).country.code === code)
      .forEach((order) => {
        this.liveValues.delete(liveBranchOf(order));
        order.uid = to;
        this.tellStep(order);
      });
    this.store.save();
  }

  forget(uid: string): void {
    this.of(uid).forEach((order) => this.liveValues.delete(liveBranchOf(order)));
    this.kept.value.all = this.kept.value.all.filter((order) => order.uid !== uid);
    this.store.save();
  }

  /** Tells of every step that an order reaches. */
  onStep(listener: StepListener): void {
    this.listeners.push(listener);
  }

  /** The restaurant takes it over: the cart has done its work, and its benefit is used. */
  private accept(order: PlacedOrder): void {
    const { uid, cart } = order;
    if (wasAccepted(order)) return;
    cart.benefits?.forEach((benefit) => this.useBenefit(order, benefit));
    const stored = findCart(this.documents, uid, cart.id);
    if (stored) this.documents.delete(stored.path);
    // A payment may have taken its time.
    const soonest = getSoonest(order).toISOString();
    if (order.promisedAt < soonest) order.promisedAt = soonest;
    this.enter(order, 'RECEIVED');
    this.enter(order, 'ORDERED');
  }

  /** One benefit pays for one order: when its last unit is gone, others can't be paid with it any more. */
  private useBenefit(order: PlacedOrder, { benefitId }: Benefit): void {
    const { uid } = order;
    const { vendorId } = getMarketOf(order);
    const isLeft = this.coupons.use(uid, vendorId, benefitId);
    if (isLeft) return;
    this.of(uid)
      .filter((other) => other !== order && isWaitingForPayment(other))
      .filter(({ cart }) => cart.benefits?.some((benefit) => benefit.benefitId === benefitId))
      .forEach((other) => this.cancel(other));
  }

  private settlePayment({ attempts }: PlacedOrder, status: OrderStatusOption): void {
    const attempt = attempts.at(-1);
    if (attempt) attempt.status = status;
    this.store.save();
  }

  private enter(order: PlacedOrder, code: StepCode): void {
    order.steps.push({ code, at: new Date().toISOString() });
    this.tellStep(order);
    this.store.save();
    const step = getStepOf(order);
    this.listeners.forEach((listener) => listener(order, step));
  }

  private tellStep(order: PlacedOrder): void {
    this.liveValues.write(`${liveBranchOf(order)}/${getWorkflowOf(order).id}`, toOrderStep(getStepOf(order)));
  }
}

const liveBranchOf = (order: PlacedOrder) =>
  `ordersByUser/${order.uid}/1/${getMarketOf(order).vendorId}/${order.id}`;
