import dayjs from 'dayjs';
import 'dayjs/locale/es';
import { getLocales } from 'expo-localization';

import { startErrorReporter } from '@/platform/errorReporter';
import { initGoogleApiKey } from '@/utils/location';

/** Runs before any screen exists. */
export function startServices(): void {
  initGoogleApiKey();
  startErrorReporter();
  dayjs.locale(getLocales()[0]?.languageCode ?? 'es');
}
