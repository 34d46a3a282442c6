/** Asking for more than the tag costs a browser a good part of its start. */
export const getDeviceLanguage = (): string => navigator.language;
