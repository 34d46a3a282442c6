/*
 * Lets a customer settle an attempt by pressing a button on a served page, and lets the app ask
 * afterwards how it went. Starting a PSE payment charges nothing: it checks the order and answers
 * with the address of the page. The button pressed there goes through charge into the charge book,
 * and validatePayment reads the outcome from that same book. The page itself asks for no token; it
 * finds its order by the secret in its path.
 */
import { type PaymentValidation } from '@crunvo/records';

import { notFound } from '../../apiError';
import { servePages } from '../../html';
import { type Sandbox } from '../../server';
import { processPageOf } from '../orders/processPage';
import { requireOwnOrder } from '../orders/requireOwnOrder';
import { charge, requireOrderToPay } from './charge';
import { decode } from './decode';
import { renderBankPage } from './renderBankPage';
import { type TestCard } from './testCards';

const pseId = 19;

/**
 * Object.entries lists whole-number keys in ascending order, so the app gets 1007, 1040, 1051,
 * 1507, not the order written here.
 */
const banks = {
  1040: 'Banco del Campo',
  1007: 'Banco de la Sabana',
  1051: 'Banco del Café',
  1507: 'Billetera Cóndor',
};

interface Transfer {
  orderId: string;
  financialInstitution?: string;
}

/**
 * The keys are the values that the page's buttons send. A choice without a behaviour charges
 * nothing, so the attempt stays open and its page can be used again.
 */
const choices: Record<string, { label: string; behaviour?: TestCard['behaviour'] }> = {
  pay: { label: 'Pagar', behaviour: 'accepted' },
  refuse: { label: 'Rechazar el pago', behaviour: 'refused' },
  late: { label: 'Pagar, pero que el banco tarde', behaviour: 'late' },
  leave: { label: 'Salir sin pagar' },
};

/** What PlaceToPay says of an attempt. Whoever has left its page without paying may still come back to it. */
const validations = {
  APPROVED: { status: 'APPROVED', reason: '00', message: 'Aprobada' },
  PENDING: { status: 'PENDING', reason: 'PT', message: 'El banco todavía no responde' },
  REJECTED: { status: 'REJECTED', reason: '05', message: 'Rechazada' },
  none: { status: 'PENDING', reason: 'PC', message: 'La página espera el pago' },
} as const;

/** PSE and PlaceToPay: customers pay on a page of the bank, one for each attempt. */
export function addBankPages(sandbox: Sandbox): void {
  const { http, orders, chargeBook } = sandbox;

  http.get('/api/order/mercado_pago/pse/financial-institutions', async () => ({
    data: Object.entries(banks).map(([id, description]) => ({ id, description })),
  }));

  http.post<{ Body: Transfer }>('/api/order/mercado_pago/pse/pay', async (request) => {
    const { orderId, financialInstitution = '' } = request.body;
    const order = await requireOrderToPay(sandbox, request, decode(orderId), pseId);
    const attempt = order.attempts.at(-1);
    const { deviceid: deviceId, uid } = request.headers;
    // These refusals travel as a 400 inside a body that is itself sent with success, unlike those
    // of requireOrderToPay, which are thrown. The bank is only checked against the list and has no
    // part in the address.
    if (!attempt || !deviceId || uid !== order.uid || !Object.hasOwn(banks, financialInstitution))
      return { data: { status: 400 } };
    return {
      data: {
        status: 'pending',
        transaction_details: { external_resource_url: processPageOf(order, attempt) },
      },
    };
  });

  http.get<{ Params: { id: string } }>('/api/order/:id/validatePayment', async (request) => {
    const order = await requireOwnOrder(sandbox, request, request.params.id);
    // Only the last attempt counts. After a refused try, a new attempt has no charge yet, so the
    // answer goes back from REJECTED to the pending of "none". The date is when the charge was
    // written, which settling it later doesn't change.
    const found = chargeBook.find(order.attempts.at(-1));
    const data: PaymentValidation = {
      ...validations[found?.status ?? 'none'],
      date: found?.at ?? new Date().toISOString(),
    };
    return { data };
  });

  // Registering gives these routes a Fastify context of their own, so hooks and parsers added to
  // it don't reach the JSON routes above.
  void http.register(async (pages) => {
    servePages(pages);

    // Both parts of the path must fit together: an attempt of another order is not found, even
    // with a valid secret. Ids are compared as text because path parameters are strings.
    const requireAttempt = ({ secret, attemptId }: { secret: string; attemptId: string }) => {
      const order = orders.all.find((one) => one.secret === secret);
      const attempt = order?.attempts.find(({ id }) => String(id) === attemptId);
      if (order && attempt) return { order, attempt };
      throw notFound('There is no such payment');
    };

    pages.get<{ Params: { secret: string; attemptId: string } }>(
      '/bank/:secret/:attemptId',
      async ({ params }) => {
        const { order, attempt } = requireAttempt(params);
        // Any charge closes the page, whatever its status: after "late" it is closed at once,
        // while the entry is still PENDING.
        if (chargeBook.find(attempt))
          return renderBankPage('Este pago ya terminó', '<p>Vuelve a la app.</p>');
        const buttons = Object.entries(choices).map(
          ([name, { label }]) => `<button name="choice" value="${name}">${label}</button>`,
        );
        return renderBankPage(`Pedido ${order.id}`, `<form method="post">${buttons.join('')}</form>`);
      },
    );

    /** One page takes one payment, however often it is pressed. */
    pages.post<{ Params: { secret: string; attemptId: string }; Body: { choice: string } }>(
      '/bank/:secret/:attemptId',
      async ({ params, body }, reply) => {
        const { order, attempt } = requireAttempt(params);
        // Object.hasOwn keeps inherited names such as "toString" from passing as choices. An
        // unknown choice ends like "leave".
        const behaviour = Object.hasOwn(choices, body.choice) ? choices[body.choice]?.behaviour : undefined;
        // The attempt is passed on because charge would otherwise take the order's last one, and
        // this page may belong to an earlier one. Nothing is awaited between the look into the
        // book and the charge, so two quick presses can't both get through.
        if (behaviour && !chargeBook.find(attempt)) charge(sandbox, order, { behaviour }, attempt);
        // A 303 makes the browser fetch the next page with GET, so reloading that page doesn't
        // send the form again.
        return reply.redirect('/bank/notification', 303);
      },
    );

    pages.get('/bank/notification', async () => renderBankPage('Gracias', '<p>Vuelve a la app.</p>'));
  });
}
