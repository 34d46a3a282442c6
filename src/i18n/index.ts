import { createInstance } from 'i18next';
import { getDeviceLanguage } from './deviceLanguage';
import { en } from './en';
import { es } from './es';

type Paths<Table> = {
  [Name in keyof Table & string]: Table[Name] extends string ? Name : `${Name}.${Paths<Table[Name]>}`;
}[keyof Table & string];

/** Every text of the app, by its dotted path: 'errors.firebase.auth.wrongPassword'. */
export type TextKey = Paths<typeof es> | Paths<typeof en>;

/** In which of our two languages the customer reads the app. */
export const language = getDeviceLanguage().startsWith('en') ? 'en' : 'es';

const texts = createInstance({
  // English is read only where it is spoken.
  resources: { es: { translation: es }, ...(language === 'en' && { en: { translation: en } }) },
  lng: language,
  fallbackLng: 'es',
  initAsync: false,
  interpolation: { escapeValue: false },
});
void texts.init();

/** A text in the language that the device had when the app started: English, or else Spanish. */
export function t(key: TextKey, params?: Record<string, string | number>): string {
  return texts.t(key, { replace: params });
}

const i18n = { t };
export default i18n;
