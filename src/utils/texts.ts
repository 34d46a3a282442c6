import { getDeviceLanguage } from '@/i18n/deviceLanguage';

/** The language that the customer prefers: "es", "en". */
export const getSanitizedLocaleUtility = (): string => getDeviceLanguage().split('-')[0] || 'es';

export const toSentenceCaseUtility = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
