/*
 * Keeps the invoice switches of each vendor in a stored section, answers the app's question about
 * them and lets the control page turn them. Vendors are looked up among the markets, and a vendor
 * may exist there without having settings. That state is kept apart from having all switches off,
 * in the answer as well as on the control page, until a first PATCH creates the settings.
 */
import { type InvoiceSettings, type NumericText } from '@crunvo/records';

import { notFound } from '../apiError';
import { findMarket, markets } from '../commerce/countries';
import { type Sandbox } from '../server';

const { EC, CO, CL, VE } = markets;

/** Argentina's vendor has no settings of its own, as not every vendor has. */
const firstSettings = (): Partial<Record<NumericText, InvoiceSettings>> => ({
  [EC.vendorId]: { allowInvoicing: true, allowEndConsumerInvoicing: false, showBusinessInvoicing: false },
  [CO.vendorId]: { allowInvoicing: true, allowEndConsumerInvoicing: false, showBusinessInvoicing: false },
  [CL.vendorId]: { allowInvoicing: false, allowEndConsumerInvoicing: false, showBusinessInvoicing: true },
  [VE.vendorId]: { allowInvoicing: true, allowEndConsumerInvoicing: true, showBusinessInvoicing: false },
});
const nothingAllowed: InvoiceSettings = {
  allowInvoicing: false,
  allowEndConsumerInvoicing: false,
  showBusinessInvoicing: false,
};

/**
 * Labels for the control page. The Record type demands one for every member of InvoiceSettings, so
 * a new switch does not compile without its label.
 */
const switches: Record<keyof InvoiceSettings, string> = {
  allowInvoicing: 'Invoices',
  allowEndConsumerInvoicing: 'End consumer',
  showBusinessInvoicing: 'Companies',
};

/** How a vendor invoices. Anybody may ask. */
export function addVendorSettings({ http, store, controlSections }: Sandbox): void {
  const settings = store.section('invoiceSettings', firstSettings);
  const requireVendor = (id: NumericText | undefined) => {
    const market = findMarket(id);
    if (market) return market;
    throw notFound(`There is no vendor ${id}`);
  };

  // For a vendor without settings additional_info is undefined, and JSON leaves it out of the
  // answer.
  http.get<{ Querystring: { id?: NumericText } }>('/api/vendor', async ({ query: { id } }) => ({
    id,
    additional_info: settings.value[requireVendor(id).vendorId],
  }));

  /** Turns some of a vendor's switches: {"allowInvoicing": true}. */
  http.patch<{ Params: { vendorId: NumericText }; Body: Partial<InvoiceSettings> }>(
    '/control/invoicing/:vendorId',
    async ({ params, body }, reply) => {
      const { vendorId } = requireVendor(params.vendorId);
      // Later spreads win: defaults, then stored settings, then the body. For a vendor without
      // settings, {"allowInvoicing": true} gives true, false, false, and a later
      // {"showBusinessInvoicing": true} leaves the first switch on.
      settings.value[vendorId] = { ...nothingAllowed, ...settings.value[vendorId], ...body };
      store.save();
      return reply.code(204).send();
    },
  );
  controlSections.add('Invoicing', () =>
    Object.values(markets).map(({ country, vendorId }) => {
      const current = settings.value[vendorId];
      const names = Object.entries(switches) as [keyof InvoiceSettings, string][];
      // Empty both when all switches are off and when there are no settings, so the state below
      // asks current first to tell "none" from "no settings".
      const allowed = names.filter(([key]) => current?.[key]).map(([, name]) => name);
      return {
        name: country.name,
        state: current ? allowed.join(', ') || 'none' : 'no settings',
        buttons: names.map(([key, name]) => ({
          label: `${name} ${current?.[key] ? 'off' : 'on'}`,
          method: 'PATCH' as const,
          path: `/control/invoicing/${vendorId}`,
          body: { [key]: !current?.[key] },
        })),
      };
    }),
  );
}
