import { Barlow_400Regular } from '@expo-google-fonts/barlow/400Regular';
import { Barlow_600SemiBold } from '@expo-google-fonts/barlow/600SemiBold';
import { BarlowCondensed_700Bold } from '@expo-google-fonts/barlow-condensed/700Bold';
import { loadAsync } from 'expo-font';
import * as SplashScreen from 'expo-splash-screen';

/** Every style names fonts by these three families only. */
export const loadFonts = () =>
  loadAsync({ regular: Barlow_400Regular, medium: Barlow_600SemiBold, bold: BarlowCondensed_700Bold });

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
