/*
 * Keeps a customer's cards and charges orders to them, with a text message in between for cards
 * that want a code. Paying looks up the saved card, recovers the test card behind its mask and
 * lets that card's behaviour decide: charge now, ask for the CVV, or send a code and stop. In the
 * last case the confirming route finishes the payment with the card remembered beside the code.
 * Both pay routes and the confirming one answer through the same mapping of the book's status.
 */
import { type OrderStatusOption } from '@crunvo/records';
import { randomInt } from 'node:crypto';

import { ApiError, notFound } from '../../apiError';
import { type Sandbox } from '../../server';
import { markets } from '../countries';
import { getMarketOf, type PlacedOrder } from '../orders/placedOrder';
import { charge, requireOrderToPay } from './charge';
import { findBehindMask, findTestCard, type TestCard } from './testCards';

/** Both versions share their cards, which are kept under the first. */
const deUnaId = 34;
const deUnaV2Id = 41;
const codeLivesMs = 5 * 60_000;

interface Registration {
  cardNumber: string;
  cardHolder: string;
  cardHolderDni: string;
  expiryMonth: string;
  expiryYear: string;
}

interface Payment {
  orderId: number;
  cardId: string;
  cvv?: string;
}

/**
 * Payment errors wrap code and message in "error"; the errors of registering a card carry them at
 * the top level.
 */
const refuse = (code: string, message: string) => new ApiError(400, { error: { code, message } });

/**
 * A status that isn't listed is answered as "rejected".
 */
const words: Partial<Record<OrderStatusOption, string>> = { APPROVED: 'processed', PENDING: 'pending' };

const answer = (status: OrderStatusOption) => ({
  order: {
    payment: {
      data: {
        status: words[status] ?? 'rejected',
        reason: status === 'REJECTED' ? 'The bank has refused the charge' : '',
      },
    },
  },
});

/** Ecuador's cards: registered first, then charged by their id. */
export function addDeUna(sandbox: Sandbox): void {
  const { http, store, tokens, savedCards, paymentMethods, outbox } = sandbox;
  // Keyed by order id and held in memory, outside the store, so a restart forgets them and a reset
  // has to clear them explicitly.
  const codes = new Map<number, { code: string; until: number; card: TestCard }>();
  store.onReset(() => codes.clear());

  http.get('/api/z-ave/credit-cards', async (request) =>
    savedCards.of((await tokens.requireCaller(request)).uid, deUnaId),
  );

  http.post<{ Body: Registration }>('/api/z-ave/credit-cards', async (request) => {
    const { uid } = await tokens.requireCaller(request);
    const { cardNumber, cardHolder, cardHolderDni, expiryMonth, expiryYear } = request.body;
    const card = findTestCard(cardNumber);
    if (!card || !paymentMethods.acceptsBrand(markets.EC, deUnaId, card.brand))
      throw new ApiError(400, { code: 'error.credit_card_validation', message: 'The card is not accepted' });
    // Checked before adding, because add would quietly return the card that is there already
    // instead of failing.
    if (savedCards.find(uid, deUnaId, card))
      throw new ApiError(400, { code: 'error.credit_card_exist', message: 'The card is registered already' });
    // Month "09" and year "2027" become "09/27"; a year of two digits stays as it is.
    const expirationDate = `${expiryMonth}/${expiryYear.slice(-2)}`;
    return savedCards.add(uid, deUnaId, card, { cardHolder, cardHolderDni, expirationDate });
  });

  http.delete<{ Params: { id: string } }>('/api/z-ave/credit-cards/:id', async (request) => {
    const { uid } = await tokens.requireCaller(request);
    if (savedCards.remove(uid, deUnaId, request.params.id)) return { status: 200, message: 'Deleted' };
    throw notFound('There is no such card');
  });

  /** Every payment sends a code of its own; the one before it is worth nothing any more. */
  function sendCode(order: PlacedOrder, card: TestCard): void {
    // The number runs from 0 to 999999 and is padded, so 42 goes out as "000042". It must stay
    // text, or the zeros in front would be lost when it is compared.
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    codes.set(order.id, { code, until: Date.now() + codeLivesMs, card });
    outbox.sendText({
      kind: 'sms',
      to: order.user.phone?.number ?? 'the phone that the bank knows',
      text: `${code} es tu código para pagar el pedido ${order.id} en ${getMarketOf(order).country.name}.`,
    });
  }

  // The paths differ only in the provider that the order must name: an order for 41 sent to the
  // first path is refused with 409.
  for (const [path, providerId] of [
    ['/api/z-ave/order/pay', deUnaId],
    ['/api/z-ave/v2/order/pay', deUnaV2Id],
  ] as const)
    http.post<{ Body: Payment }>(path, async (request) => {
      const { orderId, cardId, cvv } = request.body;
      const order = await requireOrderToPay(sandbox, request, orderId, providerId);
      // Looked up among the cards of the order's owner, under the shared id even when the second
      // version charges.
      const saved = savedCards.of(order.uid, deUnaId).find(({ id }) => String(id) === String(cardId));
      const card = saved && findBehindMask(saved);
      if (!card) throw notFound('There is no such card');
      // Once a CVV is there, the payment goes on to charge, which approves every behaviour except
      // refused, pending and late.
      if (card.behaviour === 'cvv' && !cvv) throw refuse('DP-4100', 'The bank wants the CVV');
      if (card.behaviour === 'code') {
        // Nothing is in the charge book yet at this point. The refusal is how the app learns that
        // it has to ask for the code.
        sendCode(order, card);
        throw refuse('COMPLETE-ORDER-WITH-OTP', 'The bank has sent a code');
      }
      return answer(charge(sandbox, order, card));
    });

  http.post<{ Body: { orderId: number; otp: string } }>(
    '/api/z-ave/order/confirm-payment-otp',
    async (request) => {
      const { orderId, otp } = request.body;
      // Orders of both versions are confirmed here, so either provider will do.
      const order = await requireOrderToPay(sandbox, request, orderId, deUnaId, deUnaV2Id);
      const sent = codes.get(order.id);
      // Comes before the comparison, so a code that is right but older than five minutes is
      // reported as expired, not as wrong. A wrong try leaves the sent code in place for another.
      if (sent && sent.until < Date.now()) throw refuse('OTP', 'failure OTP: el código ha vencido');
      if (sent?.code !== otp) throw refuse('OTP', 'Wrong code');
      // Removed before charging, so that one code pays once.
      codes.delete(order.id);
      return answer(charge(sandbox, order, sent.card));
    },
  );
}
