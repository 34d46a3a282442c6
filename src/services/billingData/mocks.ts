/*
 * Answers for mock mode: the four record functions come from one sample list of two, the first of
 * them the default. The invoice settings belong to no list; their three flags are generated anew
 * on each call, so two reads may differ.
 */
import { type BillingData, type InvoiceSettings } from '@crunvo/records';

import { billingDataBuilders, utils } from '@/builders';

import { createSampleList } from '../sampleList';

const records = createSampleList<BillingData>(billingDataBuilders.buildBillingData, [
  { id: 1, documentType: 'CI', default: true },
  { id: 2, documentType: 'CI', default: false },
]);

export const mockBillingDataList = records.read;
export const mockBillingDataPost = records.add;
export const mockBillingDataPut = records.change;
export const mockBillingDataDelete = records.remove;

/** Every vendor another one: screens have to cope with all combinations. */
export const mockInvoiceSettings = (): InvoiceSettings => ({
  allowInvoicing: utils.genBiasBoolean(0.5),
  allowEndConsumerInvoicing: utils.genBiasBoolean(0.5),
  showBusinessInvoicing: utils.genBiasBoolean(0.5),
});
