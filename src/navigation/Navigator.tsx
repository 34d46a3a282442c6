/*
 * Builds the app's frame: a navigation container with one root stack, which holds the tabs, the
 * screens listed in `rootScreens` and the server error page. `Overlays` comes after the background
 * as its sibling, outside the container, so its pages are drawn over the whole tree. The container
 * reports back in two ways: once it is ready it sets a flag in the global store, and then and on
 * later state changes it runs the screen tracker and the report of steps back.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Fragment, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';

import { logAppOpen, logULAppOpen, useSegmentHandOver } from '@/analytics';
import { Background } from '@/components/global/overlays/Background';
import { ServerError } from '@/components/global/ServerError';
import { useIsOnScreen } from '@/components/global/useIsOnScreen';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { $palette } from '@/styles/palette';

import { guardScreen } from './guardScreen';
import { navigationRef } from './navigationRef';
import { Overlays } from './Overlays';
import { rootScreens } from './rootScreens';
import { rootRouter } from './routers';
import { type RootRoutes, type Screens, type SharedPieces } from './routes';
import { SecondTap } from './SecondTap';
import { reportStepsBack } from './stepsBack';
import { TabNavigator } from './TabNavigator';
import { createScreenTracker } from './trackScreen';

/**
 * Both levels are spread, so the library's other colours and theme values stay. Built once out
 * here, the object keeps its identity between renders.
 */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: $palette.white } };

/**
 * Has to stay outside the component: a navigator made during a render would be a new component
 * type each time, and React would mount the whole tree anew.
 */
const Stack = createNativeStackNavigator<RootRoutes>();

/** Tells that the app was opened. Every link counts, also one that has been opened before. */
function OpeningEvents() {
  useSegmentHandOver();
  const visitorType = useGlobalStore((state) => state.visitorType);
  const link = useDeepLinksStore((state) => state.deepLinkCollectionParams);

  // Nothing is logged until the visitor type is known, and a change of type logs again. So does a
  // new mount, when `useIsOnScreen` turns true again.
  useEffect(() => {
    if (visitorType) logAppOpen(visitorType);
  }, [visitorType]);
  // The effect compares the object itself, not its contents: equal parameters in a new object
  // count as another opening.
  useEffect(() => {
    if (link) logULAppOpen(link);
  }, [link]);
  return null;
}

interface NavigatorProps extends SharedPieces {
  screens: Screens;
}

/** The screen tree, with everything that can lie over it. */
export function Navigator({ screens, LoginModalProvider, ...dialogs }: NavigatorProps) {
  // The function is handed over uncalled, so React runs it for the first render and keeps the
  // tracker. Calling it in the body would start a new tracker on each render.
  const [trackScreen] = useState(createScreenTracker);
  const names = Object.keys(rootScreens) as (keyof typeof rootScreens)[];
  const follow = () => {
    trackScreen();
    reportStepsBack();
  };
  return (
    <>
      {useIsOnScreen() && <OpeningEvents />}
      <StatusBar barStyle="dark-content" />
      <Background>
        <NavigationContainer
          ref={navigationRef}
          theme={theme}
          onReady={() => {
            useGlobalStore.getState().setIsNavigationReady(true);
            // The container does not call `onStateChange` for its first state, so without this
            // call the screen the app starts on would go untracked.
            follow();
          }}
          onStateChange={follow}
          documentTitle={{ enabled: false }}
        >
          <LoginModalProvider>
            <Stack.Navigator
              UNSTABLE_router={rootRouter}
              layout={({ state, children }) => (
                <>
                  {children}
                  <SecondTap screens={state} />
                </>
              )}
              screenLayout={guardScreen}
              screenOptions={{ headerShown: false }}
            >
              <Stack.Screen name="TabNavigator">{() => <TabNavigator screens={screens} />}</Stack.Screen>
              {names.map((name) => (
                <Stack.Screen key={name} name={name} component={screens[name]} options={rootScreens[name]} />
              ))}
              <Stack.Screen name="ServerError" component={ServerError} />
            </Stack.Navigator>
          </LoginModalProvider>
        </NavigationContainer>
      </Background>
      <Overlays {...dialogs} />
    </>
  );
}
