import { type InvoiceSettings } from '@crunvo/records';

/** The vendor asks whether the customer wants an invoice. Without one, the order counts as the end consumer's. */
export const isInvoiceOptional = ({ allowInvoicing, allowEndConsumerInvoicing }: Partial<InvoiceSettings>) =>
  allowInvoicing === true && allowEndConsumerInvoicing === true;

/** Whether the order needs somebody to be invoiced to. */
export const isInvoiceIssued = (settings: Partial<InvoiceSettings>, isWanted = false): boolean =>
  settings.allowInvoicing === true && (isWanted || !isInvoiceOptional(settings));
