import * as SplashScreen from 'expo-splash-screen';

import { loadFonts } from './loadFonts';

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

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
  const isReady = fonts.then(() => wait(200)).catch((error) => console.warn(error));
  return { app, isReady };
}
