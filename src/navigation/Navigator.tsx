import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { useGlobalStore } from '@/stores/useGlobalStore';

import { navigationRef } from './navigationRef';
import { rootRouter, tabStackRouter } from './routers';
import { type HomeRoutes, type RootRoutes, type Screens, type TabRoutes } from './routes';

const Stack = createNativeStackNavigator<RootRoutes>();
const Tab = createBottomTabNavigator<TabRoutes>();
const HomeStack = createNativeStackNavigator<HomeRoutes>();

function HomeNavigator({ screens }: { screens: Screens }) {
  return (
    <HomeStack.Navigator UNSTABLE_router={tabStackRouter} screenOptions={{ headerShown: false }}>
      {screens.Home && <HomeStack.Screen name="Home" component={screens.Home} />}
    </HomeStack.Navigator>
  );
}

function TabNavigator({ screens }: { screens: Screens }) {
  return (
    <Tab.Navigator screenOptions={{ headerShown: false }}>
      <Tab.Screen name="HomeNavigator">{() => <HomeNavigator screens={screens} />}</Tab.Screen>
    </Tab.Navigator>
  );
}

/** The screen tree. The global overlays stand after the container, so that they lie above every screen. */
export function Navigator({ screens }: { screens: Screens }) {
  const setIsNavigationReady = useGlobalStore((state) => state.setIsNavigationReady);
  return (
    <NavigationContainer
      ref={navigationRef}
      onReady={() => setIsNavigationReady(true)}
      documentTitle={{ enabled: false }}
    >
      <Stack.Navigator UNSTABLE_router={rootRouter} screenOptions={{ headerShown: false }}>
        <Stack.Screen name="TabNavigator">{() => <TabNavigator screens={screens} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
}
