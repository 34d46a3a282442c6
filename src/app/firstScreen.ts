import * as SplashScreen from 'expo-splash-screen';

import { pause } from '@/utils/waiting';

import { loadFonts } from './loadFonts';

async function holdSplash(): Promise<void> {
  await SplashScreen.preventAutoHideAsync();
  await loadFonts();
}

/**
 * Holds the splash screen until the app can be drawn with its own fonts. The app is read during the wait:
 * before, it would keep the fonts from being noticed.
 */
export function prepareFirstScreen<App>(readApp: () => Promise<App>) {
  const fonts = holdSplash();
  const app = fonts.then(readApp, readApp);
  const isReady = fonts.then(() => pause(200)).catch((error) => console.warn(error));
  return { app, isReady };
}
