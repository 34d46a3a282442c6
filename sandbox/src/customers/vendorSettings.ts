import { type InvoiceSettings, type NumericText } from '@crunvo/records';

import { notFound } from '../apiError';
import { findMarket, markets } from '../commerce/countries';
import { type Sandbox } from '../server';

const { EC, CO, CL, VE } = markets;

/** Argentina's vendor has no settings of its own, as not every vendor has. */
const invoiceSettings: Partial<Record<NumericText, InvoiceSettings>> = {
  [EC.vendorId]: { allowInvoicing: true, allowEndConsumerInvoicing: false, showBusinessInvoicing: false },
  [CO.vendorId]: { allowInvoicing: true, allowEndConsumerInvoicing: false, showBusinessInvoicing: false },
  [CL.vendorId]: { allowInvoicing: false, allowEndConsumerInvoicing: false, showBusinessInvoicing: true },
  [VE.vendorId]: { allowInvoicing: true, allowEndConsumerInvoicing: true, showBusinessInvoicing: false },
};

/** How a vendor invoices. Anybody may ask. */
export function addVendorSettings({ http }: Sandbox): void {
  http.get<{ Querystring: { id?: NumericText } }>('/api/vendor', async ({ query: { id } }) => {
    const market = findMarket(id);
    if (!market) throw notFound(`There is no vendor ${id}`);
    return { id, additional_info: invoiceSettings[market.vendorId] };
  });
}
