import { getLocales } from 'expo-localization';

/** The language that the customer prefers, as a tag: "es-EC". */
export const getDeviceLanguage = (): string => getLocales()[0].languageTag;
