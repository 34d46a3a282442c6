import { getDeviceLanguage } from '@/i18n/deviceLanguage';

/** The language that the customer prefers: "es", "en". */
export const getSanitizedLocaleUtility = (): string => getDeviceLanguage().split('-')[0] || 'es';

export const toSentenceCaseUtility = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Of the text in UTF-8, so that accents arrive. */
export const toBase64 = (text: string): string =>
  btoa(String.fromCharCode(...new TextEncoder().encode(text)));
