import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { useGlobalStore } from '@/stores/useGlobalStore';

import { navigationRef } from './navigationRef';
import { type RootRoutes, type Screens } from './routes';

const Stack = createNativeStackNavigator<RootRoutes>();

/** The screen tree. The global overlays stand after the container, so that they lie above every screen. */
export function Navigator({ screens }: { screens: Screens }) {
  const setIsNavigationReady = useGlobalStore((state) => state.setIsNavigationReady);
  return (
    <NavigationContainer
      ref={navigationRef}
      onReady={() => setIsNavigationReady(true)}
      documentTitle={{ enabled: false }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home" component={screens.Home} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
