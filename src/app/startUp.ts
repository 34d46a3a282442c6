/*
 * Sets up the Google key and error reporting, then the global dayjs locale, for which only Spanish
 * is loaded besides the built-in English.
 */
import dayjs from 'dayjs';
import 'dayjs/locale/es';

import { startErrorReporter } from '@/platform/errorReporter';
import { initGoogleApiKey } from '@/utils/location';
import { getSanitizedLocaleUtility } from '@/utils/texts';

/** Runs before any screen exists. */
export function startServices(): void {
  initGoogleApiKey();
  startErrorReporter();
  dayjs.locale(getSanitizedLocaleUtility());
}
