/*
 * Starts the services, then draws the app inside its keyboard, gesture and data wrappers. Inside
 * them stands either the navigator with its screens or, in development at the right address, the
 * gallery. The splash screen goes away once the outermost view has been laid out.
 */
import * as SplashScreen from 'expo-splash-screen';
import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { AboveKeyboard } from '@/components/global/AboveKeyboard';
import { GestureRoot } from '@/components/global/GestureRoot';
import { Navigator } from '@/navigation/Navigator';

import { Layout } from './Layout';
import { Providers } from './Providers';
import { screens, sharedPieces } from './screens';
import { startServices } from './startUp';

// Runs once, when this module is first read: after its imports have run, but before WholeApp can
// render.
startServices();

/** Shows the pieces that screens are made of, at "?gallery" in the browser. Builds don't contain it. */
const Gallery = __DEV__ && globalThis.location?.search === '?gallery' && lazy(() => import('./gallery'));

/**
 * Hiding the splash in onLayout, not during render, keeps it up until there is a laid-out view to
 * replace it.
 */
export function WholeApp() {
  return (
    <View style={styles.screen} onLayout={() => void SplashScreen.hideAsync()}>
      <AboveKeyboard>
        <GestureRoot style={styles.screen}>
          <Providers>
            {Gallery ? (
              <Suspense>
                <Gallery />
              </Suspense>
            ) : (
              <Layout>
                <Navigator screens={screens} {...sharedPieces} />
              </Layout>
            )}
          </Providers>
        </GestureRoot>
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
