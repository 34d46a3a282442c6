/*
 * Pays an order with a saved card, found by its token, or with a new one, found by its number, and
 * may keep the new one afterwards. Both ways lead to a test card, whose brand and behaviour decide
 * what goes into the charge book.
 */
import { notFound } from '../../apiError';
import { type Sandbox } from '../../server';
import { markets } from '../countries';
import { charge, requireOrderToPay } from './charge';
import { decode } from './decode';
import { findBehindMask, findTestCard } from './testCards';

const eSitefId = 32;

interface Payment {
  orderId: number;
  card: {
    document: string;
    documentType: string;
    /** Of a saved card; a new one comes with its number, in base64. */
    token?: string;
    number?: string;
    saveCreditCard?: boolean;
  };
}

/** Venezuela's cards: saved, where the customer wants it, by paying with them. */
export function addESitef(sandbox: Sandbox): void {
  const { http, tokens, savedCards, paymentMethods } = sandbox;

  http.post<{ Body: Payment }>('/api/order/sitef/pay', async (request) => {
    const { orderId, card: given } = request.body;
    const order = await requireOrderToPay(sandbox, request, orderId, eSitefId);
    const saved = savedCards.of(order.uid, eSitefId).find(({ paymentToken }) => paymentToken === given.token);
    const card = saved ? findBehindMask(saved) : findTestCard(decode(given.number));
    // Only the first two brands are taken in Venezuela, so an Amex ends as refused here even if
    // its own behaviour is "accepted".
    const isAccepted = card && paymentMethods.acceptsBrand(markets.VE, eSitefId, card.brand);
    // An unknown or unaccepted card is charged as refused instead of raising an error, so the
    // failed try is in the book and the order is marked rejected.
    const status = charge(sandbox, order, isAccepted ? card : { behaviour: 'refused' });
    // A pending payment is enough to keep the card. One that is saved already isn't doubled, since
    // add returns the known one.
    if (card && given.saveCreditCard === true && status !== 'REJECTED') {
      const { document, documentType } = given;
      savedCards.add(order.uid, eSitefId, card, { document, documentType });
    }
    return { data: { status } };
  });

  http.delete<{ Params: { id: string } }>('/api/order/sitef/inscription/:id', async (request) => {
    const { uid } = await tokens.requireCaller(request);
    if (savedCards.remove(uid, eSitefId, request.params.id)) return {};
    throw notFound('There is no such card');
  });
}
