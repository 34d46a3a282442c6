/*
 * Inscribes a customer's card on a bank's pages and later charges it by the id of that
 * inscription. The app first asks for a token, then the page is opened with it, and the page's
 * form posts the chosen card back with the same token. `begun` ties the token to the customer,
 * because the page's requests carry no sign-in of their own. The pay route then finds the card
 * among those saved for the order's customer.
 */
import { randomUUID } from 'node:crypto';

import { badRequest, notFound } from '../../apiError';
import { renderHiddenFields, servePages } from '../../html';
import { type Sandbox } from '../../server';
import { markets } from '../countries';
import { charge, requireOrderToPay } from './charge';
import { renderBankPage } from './renderBankPage';
import { findBehindMask, findTestCard, mask, testCards } from './testCards';

const transbankId = 11;
const inscriptionPage = '/transbank/inscription';
const confirmationPage = '/api/payment-inscriptions/confirmation';

/**
 * The result of `charge` is the key here, so each status it can return needs an entry.
 */
const messages = { APPROVED: 'Approved', PENDING: 'Pending', REJECTED: 'Rejected' };

/** Chile's cards: typed on a page of Transbank, never in the app, and charged by their inscription. */
export function addTransbank(sandbox: Sandbox): void {
  const { http, store, tokens, savedCards, paymentMethods } = sandbox;
  /** Who has begun an inscription, by its token. */
  const begun = new Map<string, string>();
  store.onReset(() => begun.clear());

  http.post('/api/payment-inscriptions/create', async (request) => {
    const { uid } = await tokens.requireCaller(request);
    const tbkUser = randomUUID();
    begun.set(tbkUser, uid);
    return { data: { tbkUser, tbkWebpayUrl: `sandbox:${inscriptionPage}` } };
  });

  http.delete<{ Params: { id: string } }>('/api/payment-inscriptions/delete/:id', async (request) => {
    const { uid } = await tokens.requireCaller(request);
    if (savedCards.remove(uid, transbankId, request.params.id)) return {};
    throw notFound('There is no such card');
  });

  http.post<{ Body: { orderId: number; inscriptionId: number } }>(
    '/api/order/payingTransbank',
    async (request) => {
      const { orderId, inscriptionId } = request.body;
      const order = await requireOrderToPay(sandbox, request, orderId, transbankId);
      // Searches only the cards of the order's customer, so an inscription of somebody else is
      // answered as missing.
      const saved = savedCards.of(order.uid, transbankId).find(({ id }) => id === inscriptionId);
      const card = saved && findBehindMask(saved);
      if (!card) throw notFound('There is no such card');
      return { message: messages[charge(sandbox, order, card)] };
    },
  );

  // Fastify keeps what is set up on `pages` inside this plugin, so `servePages` doesn't affect the
  // JSON routes above.
  void http.register(async (pages) => {
    servePages(pages);

    /** Comes first with the token alone, then with the chosen card. */
    pages.post<{ Body: { TBK_TOKEN: string; card?: string } }>(inscriptionPage, async (request, reply) => {
      const { TBK_TOKEN: token, card: number } = request.body;
      const uid = begun.get(token);
      if (!uid) throw badRequest('Unknown TBK_TOKEN');
      // Only a post without the `card` field shows the choice. The cancel button does send that
      // field, so canceling uses the token up too.
      if (number === undefined) return renderChoice(token);
      begun.delete(token);
      const card = findTestCard(number);
      if (card && paymentMethods.acceptsBrand(markets.CL, transbankId, card.brand))
        savedCards.add(uid, transbankId, card);
      // Status 303 makes the browser fetch the next page with GET, so reloading it doesn't post
      // the card again.
      return reply.redirect(`${confirmationPage}?inscribed=${card !== undefined}`, 303);
    });

    pages.get<{ Querystring: { inscribed?: string } }>(confirmationPage, async ({ query }) =>
      query.inscribed === 'true'
        ? renderBankPage('Listo', '<p>Tu tarjeta quedó inscrita. Te llevamos de vuelta a la app.</p>')
        : renderBankPage('Sin inscripción', '<p>No inscribiste ninguna tarjeta.</p>'),
    );
  });

  // Defined after the route that calls it, which works because handlers run only once requests
  // come in. The buttons share one name, so the pressed one decides which number is sent.
  const renderChoice = (token: string) =>
    renderBankPage(
      'Inscribe tu tarjeta',
      `<form method="post" action="${inscriptionPage}">${renderHiddenFields({ TBK_TOKEN: token })}
      ${testCards
        .filter(({ brand }) => paymentMethods.acceptsBrand(markets.CL, transbankId, brand))
        .map(
          (card) =>
            `<button name="card" value="${card.number}">${card.brand} ${mask(card).lastFour}<small>${card.behaviour}</small></button>`,
        )
        .join('')}
      <button name="card" value="">Cancelar</button></form>`,
    );
}
