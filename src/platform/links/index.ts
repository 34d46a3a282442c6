import { Linking, Platform } from 'react-native';

import { settings } from '@/config/settings';

import { onLaterLink, readOpeningLink } from './incoming';

export { readOpeningLink };

/**
 * Tells of the link that opened the app and of every later one, until the returned function is called. The
 * opening link is not told once a later one has come: the customer wants the newest.
 */
export function followLinks(listener: (link: string) => void): () => void {
  let isOvertaken = false;
  const end = onLaterLink((link) => {
    isOvertaken = true;
    listener(link);
  });
  void readOpeningLink().then((link) => {
    if (link && !isOvertaken) listener(link);
  });
  return () => {
    isOvertaken = true;
    end();
  };
}

/** Opens an address with whatever the phone has for it: a browser, another app. */
export const openLink = async (link: string): Promise<void> => {
  await Linking.openURL(link);
};

export const canOpenLink = (link: string): Promise<boolean> => Linking.canOpenURL(link);

export const callPhone = (phone: string) => openLink(`tel:${phone}`);

/** Begins a mail. A phone without a mail program stays where it is. */
export const writeMail = (address: string) => void openLink(`mailto:${address}`).catch(() => {});

/** Shows a place on the phone's own map. Only Android has links for that: elsewhere a web map opens. */
export const openMap = (latitude: number, longitude: number, name: string): void => {
  const point = `${latitude},${longitude}`;
  const link =
    Platform.OS === 'android'
      ? `geo:0,0?q=${point}(${encodeURIComponent(name)})`
      : `https://www.google.com/maps/search/?api=1&query=${point}`;
  void openLink(link).catch(() => {});
};

/** A chat with our support. The text is sent by the customer, not by us. */
export const getChatLink = (phone = '', text = '') => `https://wa.me/${phone}?text=${text}`;

/** The app's page in the store that the phone installs from. */
export const openStorePage = () =>
  openLink(Platform.OS === 'ios' ? settings.APP_STORE_URL : settings.PLAY_STORE_URL);

/** No page can open the settings of its browser. */
export const hasAppSettings = Platform.OS !== 'web';

/** The phone's own page of settings for this app, where permissions are given back. */
export const openAppSettings = () => Linking.openSettings();
