import { getLocales } from 'expo-localization';

/** The language that the customer prefers: "es", "en". */
export const getSanitizedLocaleUtility = (): string => getLocales()[0]?.languageCode ?? 'es';

export const toSentenceCaseUtility = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
