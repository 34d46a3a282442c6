/*
 * Puts the payment routes of all providers on the server and adds what they share: listing saved
 * cards, listing a vendor's methods, and changing what is offered. The control routes and the
 * buttons of the control sections work on the same PaymentMethods as the public listing, so a
 * change there shows in the next answer to the app.
 */
import { type NumericText } from '@crunvo/records';

import { notFound } from '../../apiError';
import { type Sandbox } from '../../server';
import { findMarket, markets } from '../countries';
import { addBankPages } from './bankPages';
import { addChargeControl } from './control';
import { addDeUna } from './deUna';
import { addESitef } from './eSitef';
import { addMercadoPago } from './mercadoPago';
import { addTransbank } from './transbank';

export { ChargeBook } from './ChargeBook';
export { PaymentMethods } from './PaymentMethods';
export { SavedCards } from './SavedCards';

/**
 * Turns an unknown vendor into a not-found error, for the public listing and the control route
 * alike.
 */
const requireVendor = (vendorId: NumericText) => {
  const market = findMarket(vendorId);
  if (market) return market;
  throw notFound(`There is no vendor ${vendorId}`);
};

/** What checkout offers to pay with, and who charges it. */
export function addPayments(sandbox: Sandbox): void {
  const { http, tokens, savedCards, paymentMethods, controlSections } = sandbox;
  addDeUna(sandbox);
  addESitef(sandbox);
  addMercadoPago(sandbox);
  addTransbank(sandbox);
  addBankPages(sandbox);
  addChargeControl(sandbox);

  /** The caller's cards with a provider that knows them by inscription. */
  http.get<{ Params: { providerId: string } }>(
    '/api/payment-inscriptions/list/method/:providerId',
    async (request) => ({
      data: savedCards.of((await tokens.requireCaller(request)).uid, Number(request.params.providerId)),
    }),
  );

  /** The same for both services. Anybody may ask. */
  http.get<{ Params: { vendorId: NumericText } }>(
    '/api/payment-method/vendor/:vendorId/channel/:channelId',
    async ({ params }) => ({ data: paymentMethods.offered(requireVendor(params.vendorId)) }),
  );

  /** Takes a method away from a vendor or gives it back: {"isOffered": false}. */
  http.put<{ Params: { vendorId: NumericText; methodId: string }; Body: { isOffered: boolean } }>(
    '/control/payment-methods/:vendorId/:methodId',
    async ({ params, body }, reply) => {
      // States the wanted result instead of toggling, so sending the same request twice leaves the
      // same state.
      paymentMethods.offer(requireVendor(params.vendorId), Number(params.methodId), body.isOffered);
      return reply.code(204).send();
    },
  );
  /** Offers one version of DeUna in place of the other: 41, or 34. */
  http.put<{ Params: { providerId: string } }>('/control/de-una/:providerId', async ({ params }, reply) => {
    // Text that is no number becomes NaN, which is neither version, so it ends as not found before
    // anything is saved.
    paymentMethods.offerDeUna(Number(params.providerId));
    return reply.code(204).send();
  });
  // Given as a function because the state changes: with 41 offered, it shows a button for 34, and
  // after the swap one for 41.
  controlSections.add('DeUna', () => {
    const { offeredId, otherId } = paymentMethods.deUnaVersions;
    const swap = { label: `Offer ${otherId}`, method: 'PUT' as const, path: `/control/de-una/${otherId}` };
    return [{ name: markets.EC.country.name, state: `${offeredId} is offered`, buttons: [swap] }];
  });
  // Goes through all methods, not just the offered ones; otherwise a method taken away would
  // vanish from the list together with the button that brings it back. The button sends the
  // opposite of the state shown: an offered method gets "Take away" with isOffered false.
  controlSections.add('Payment methods', () =>
    Object.values(markets).flatMap((market) =>
      paymentMethods.all(market).map(({ method, isOffered }) => ({
        name: `${method.name}, ${market.country.name}`,
        state: isOffered ? 'offered' : 'taken away',
        buttons: [
          {
            label: isOffered ? 'Take away' : 'Offer',
            method: 'PUT' as const,
            path: `/control/payment-methods/${market.vendorId}/${method.id}`,
            body: { isOffered: !isOffered },
          },
        ],
      })),
    ),
  );
}
