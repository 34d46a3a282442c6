/*
 * Opens the charge book to people and tests: one route lists it, another settles a pending entry,
 * and two control sections show the test cards and the latest charges. The buttons of a pending
 * charge post to that same settling route, so a press and a test's request take one path through
 * settle.
 */
import { notFound } from '../../apiError';
import { type Sandbox } from '../../server';
import { testCards } from './testCards';

/**
 * Limits the control section only; the route that lists charges returns the whole book.
 */
const shownEntries = 50;

/**
 * Keyed by the behaviours of the test cards, so a new behaviour without a text here fails to
 * compile.
 */
const says: Record<(typeof testCards)[number]['behaviour'], string> = {
  accepted: 'is accepted',
  refused: 'is refused',
  cvv: 'wants its CVV again when it was saved',
  code: 'wants a code with DeUna, which goes out as a text message',
  pending: 'stays pending until the book says otherwise',
  late: 'is pending, and paid five seconds later',
};

/** Shows which cards there are and what was charged, and lets people and tests play the bank. */
export function addChargeControl({ http, chargeBook, controlSections }: Sandbox): void {
  http.get('/control/charges', async () => chargeBook.entries);

  /** Ends a pending charge: "pay" or "refuse". */
  http.post<{ Params: { id: string; answer: string } }>(
    '/control/charges/:id/:answer',
    async ({ params: { id, answer } }, reply) => {
      const entry = chargeBook.entries.find((one) => String(one.id) === id);
      if (!entry || (answer !== 'pay' && answer !== 'refuse')) throw notFound('No such charge or answer');
      // Settling does nothing to an entry that is no longer pending, refunds included, and the
      // answer is 204 all the same.
      chargeBook.settle(entry, answer === 'pay' ? 'APPROVED' : 'REJECTED');
      return reply.code(204).send();
    },
  );

  controlSections.add('Test cards', () =>
    testCards.map(({ number, brand, behaviour }) => ({
      name: `${number}, ${brand}`,
      state: says[behaviour],
      buttons: [],
    })),
  );
  // With 120 entries this shows 120 down to 71. The slice is a copy, so reversing it leaves the
  // book in its own order, on which finding the newest charge depends.
  controlSections.add('Charges', () =>
    chargeBook.entries
      .slice(-shownEntries)
      .reverse()
      .map(({ id, kind, orderId, providerId, amount, status }) => ({
        name: `${id}, ${kind} of ${amount} for order ${orderId}, provider ${providerId}`,
        state: status.toLowerCase(),
        buttons:
          status === 'PENDING'
            ? (['pay', 'refuse'] as const).map((answer) => ({
                label: answer === 'pay' ? 'Pay' : 'Refuse',
                method: 'POST' as const,
                path: `/control/charges/${id}/${answer}`,
              }))
            : [],
      })),
  );
}
