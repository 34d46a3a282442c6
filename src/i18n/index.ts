import { getLocales } from 'expo-localization';
import { createInstance } from 'i18next';
import { en } from './en';
import { es } from './es';

type Paths<Table> = {
  [Name in keyof Table & string]: Table[Name] extends string ? Name : `${Name}.${Paths<Table[Name]>}`;
}[keyof Table & string];

/** Every text of the app, by its dotted path: 'errors.firebase.auth.wrongPassword'. */
export type TextKey = Paths<typeof es> | Paths<typeof en>;

type Lookup = (key: TextKey, params?: Record<string, string | number>) => string;

const instance = createInstance();

void instance.init({
  resources: { es: { translation: es }, en: { translation: en } },
  lng: getLocales()[0].languageTag,
  fallbackLng: 'es',
  initAsync: false,
  interpolation: { escapeValue: false },
});

/** The text of a key in the customer's language; what English lacks is answered in Spanish. */
export const t: Lookup = (key, params) => instance.t(key, params);

/** The same lookup for modules that translate while they load. */
const i18n = { t };
export default i18n;
