/*
 * Serves two sets of routes: a tokenizing service that is addressed with a public key, and
 * back-end routes that know the customer. A card is first exchanged for a random token, which the
 * pay route then looks up and spends. Both sides share `cardTokens`, a map in memory that is
 * emptied when the store is reset. A payment may also save its card, which can then be tokenized
 * again without its full number.
 */
import { type CountryCode } from '@crunvo/records';
import { type FastifyRequest } from 'fastify';
import { randomUUID } from 'node:crypto';

import { badRequest, notFound, unauthorized } from '../../apiError';
import { type Sandbox } from '../../server';
import { getMarketOf } from '../orders/placedOrder';
import { charge, requireOrderToPay } from './charge';
import { decode } from './decode';
import { findBehindMask, findTestCard, type TestCard } from './testCards';

const mercadoPagoId = 13;

interface CardToTokenize {
  card_id?: string;
  card_number?: string;
  security_code?: string;
}

interface Payment {
  orderId: string;
  card: { token: string; name?: string; document?: string; documentType?: string };
  saveCreditCard?: string;
}

const identifications: Partial<Record<CountryCode, Record<string, string>>> = {
  CO: { CC: 'C.C.', CE: 'C.E.', NIT: 'NIT', Otro: 'Otro' },
  AR: { DNI: 'DNI', CI: 'Cédula', LC: 'L.C.', LE: 'L.E.', Otro: 'Otro' },
};

/** The sandbox's public keys end in the dialling code of their country. */
const countryOfKey: Record<string, CountryCode> = { 57: 'CO', 54: 'AR' };

/** Its own service knows no customer, only the country's key. */
function requireCountryOfKey(request: FastifyRequest): CountryCode {
  const { public_key: key = '' } = request.query as { public_key?: string };
  if (request.headers.authorization) throw badRequest('A customer token has no business here');
  // The last two characters choose the country: a key that ends in 57 gives CO, one that ends in
  // 54 gives AR, and other endings are answered as unauthorized.
  const code = countryOfKey[key.slice(-2)];
  if (code) return code;
  throw unauthorized('Invalid public_key');
}

/** Cards in Colombia and Argentina: its own service makes a token of a card, the back end charges the token. */
export function addMercadoPago(sandbox: Sandbox): void {
  const { http, store, tokens, savedCards, paymentMethods } = sandbox;
  const cardTokens = new Map<string, { card: TestCard; hasCvv: boolean; uid?: string }>();
  store.onReset(() => cardTokens.clear());

  http.get('/mercado-pago/v1/identification_types', async (request) =>
    Object.entries(identifications[requireCountryOfKey(request)] ?? {}).map(([id, name]) => ({ id, name })),
  );

  http.post<{ Body: CardToTokenize }>('/mercado-pago/v1/card_tokens', async (request) => {
    requireCountryOfKey(request);
    const { card_id: cardId, card_number: number, security_code: cvv } = request.body;
    const saved = cardId ? savedCards.findByToken(mercadoPagoId, cardId) : undefined;
    // A saved card is matched by its first six and last four digits, a typed one by its whole
    // number. An unknown `card_id` falls back to the typed number.
    const card = saved ? findBehindMask(saved) : findTestCard(number);
    if (!card) throw badRequest('Invalid card');
    const id = randomUUID();
    cardTokens.set(id, { card, hasCvv: Boolean(cvv), uid: saved?.uid });
    return { id };
  });

  http.post<{ Body: Payment }>('/api/order/mercado_pago/pay', async (request) => {
    const { orderId, card: given, saveCreditCard } = request.body;
    const order = await requireOrderToPay(sandbox, request, decode(orderId), mercadoPagoId);
    const token = decode(given.token);
    const known = cardTokens.get(token);
    // Deleted before it is checked, so the first try spends a token, even if the charge is then
    // refused.
    cardTokens.delete(token);
    if (!known || (known.uid && known.uid !== order.uid)) throw badRequest('Invalid card token');

    const { card, hasCvv } = known;
    // An unfit brand, or a `cvv` card without its code, doesn't throw: it goes through `charge` as
    // refused, and the customer reads "Rejected".
    const isAccepted =
      paymentMethods.acceptsBrand(getMarketOf(order), mercadoPagoId, card.brand) &&
      (hasCvv || card.behaviour !== 'cvv');
    const status = charge(sandbox, order, isAccepted ? card : { behaviour: 'refused' });
    if (status === 'REJECTED') return { data: 'Rejected' };
    // A rejected payment has returned by now, so a pending one saves its card just as an approved
    // one does.
    if (decode(saveCreditCard) === 'true')
      savedCards.add(order.uid, mercadoPagoId, card, {
        cardHolder: decode(given.name),
        document: decode(given.document),
        documentType: decode(given.documentType),
      });
    return { data: status === 'APPROVED' ? 'Approved' : 'Pending' };
  });

  http.get('/api/credit-cards', async (request) => ({
    data: savedCards.of((await tokens.requireCaller(request)).uid, mercadoPagoId),
  }));

  http.delete<{ Params: { id: string } }>('/api/credit-cards/:id', async (request) => {
    const { uid } = await tokens.requireCaller(request);
    if (savedCards.remove(uid, mercadoPagoId, request.params.id)) return {};
    throw notFound('There is no such card');
  });
}
