/*
 * Turns a country code into something to show or use: a flag element, or the default invoice
 * settings of that country.
 */
import { type CountryCode, type InvoiceSettings } from '@crunvo/records';
import { type ReactElement } from 'react';

import { Flag } from '@/assets/flags';
import { DEFAULT_INVOICE_SETTINGS } from '@/config/countries';

export const getCountryFlagIconUtility = (countryCode: string | undefined, size = 24): ReactElement => (
  <Flag code={countryCode} size={size} />
);

/**
 * Without a country code the lookup is skipped and undefined comes back.
 */
export const getDefaultInvoiceSettings = (
  countryCode: CountryCode | undefined,
): InvoiceSettings | undefined => countryCode && DEFAULT_INVOICE_SETTINGS[countryCode];
