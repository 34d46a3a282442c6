/*
 * Draws the tab bar and, behind each tab, a native stack with the screens that `tabs` lists for
 * it. The table `tabs` gives order, labels, icons and screens, while the components come in
 * through `screens`. The cart's line count and the state of the customer's phone number flow from
 * their hooks into the options of the bar. Each stack also passes its lack of focus to `getReach`,
 * whose result is spread on the view around it.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logNavigationLinkUtility } from '@/analytics';
import { getReach } from '@/components/global/overlays/covers';
import { t } from '@/i18n';
import { getShoppingCartProducts } from '@/platform/cartEngine';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $shadow } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { guardScreen } from './guardScreen';
import { tabStackRouter } from './routers';
import { type Screens, type TabRoutes } from './routes';
import { TabIcon } from './TabIcon';
import { tabs } from './tabs';
import { useVerifyUserPhone } from './useVerifyUserPhone';

const Tab = createBottomTabNavigator<TabRoutes>();
/**
 * One navigator type serves all tabs, so its route names are typed loosely. Each `TabStack` that
 * is mounted still keeps its own state.
 */
const Stack = createNativeStackNavigator<ParamListBase>();

/** The screens of one tab. In a browser they stay where they are, behind those of the tab in front. */
const TabStack = ({ tab, screens }: { tab: keyof TabRoutes; screens: Screens }) => (
  <View style={styles.tab} {...getReach(!useIsFocused())}>
    <Stack.Navigator
      UNSTABLE_router={tabStackRouter}
      screenLayout={guardScreen}
      screenOptions={{ headerShown: false }}
    >
      {tabs[tab].screens.map(([name, options]) => (
        <Stack.Screen key={name} name={name} component={screens[name]} options={options} />
      ))}
    </Stack.Navigator>
  </View>
);

/** The bar grows by what the phone's own controls take at the lower edge. */
function useBarHeight(): number {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // On iOS a tenth of the window counts, but at least 56 points above the inset: a height of 844
  // with an inset of 34 gives max(84.4, 90) = 90, a height of 932 gives 93.2. Elsewhere an inset
  // of 24 gives 94.
  return Platform.OS === 'ios' ? Math.max(height / 10, 56 + bottom) : 70 + bottom;
}

/** The main frame: four tabs, each with a history of its own. */
export function TabNavigator({ screens }: { screens: Screens }) {
  const height = useBarHeight();
  const { isPhoneValid } = useVerifyUserPhone();
  // The selector returns a number, so a change in the cart that leaves the count alone does not
  // draw the bar again. At 0 the badge is left out and the spoken label stays plain.
  const linesInCart = useShoppingCartStore(
    ({ shoppingCart }) => getShoppingCartProducts(shoppingCart).length,
  );
  const names = Object.keys(tabs) as (keyof TabRoutes)[];

  return (
    <Tab.Navigator
      screenListeners={({ route }) => ({
        // A press on the tab already in front is logged as well. The logged text is the translated
        // label, so it follows the app's language.
        tabPress: () => logNavigationLinkUtility(t(tabs[route.name].label)),
      })}
      screenOptions={({ route }) => {
        const { label, icon } = tabs[route.name];
        // Told by the icon, not by the route name: a cart tab with another icon would lose its
        // badge and its spoken count.
        const isCart = icon === 'cart';
        return {
          title: t(label),
          // The library's own words for it are English.
          tabBarAccessibilityLabel: isCart && linesInCart ? `${t(label)}, ${linesInCart}` : t(label),
          headerShown: false,
          tabBarHideOnKeyboard: true,
          tabBarLabelPosition: 'below-icon',
          tabBarActiveTintColor: $palette.textBlack,
          tabBarInactiveTintColor: $palette.textBlack,
          tabBarStyle: [styles.bar, { height }],
          tabBarLabelStyle: styles.label,
          tabBarBadge: isCart && linesInCart ? linesInCart : undefined,
          tabBarBadgeStyle: styles.badge,
          // `accountWarning` is no icon of a tab in its own right. It replaces the account icon as
          // long as the phone number is not valid.
          tabBarIcon: ({ focused }) => (
            <TabIcon name={icon === 'account' && !isPhoneValid ? 'accountWarning' : icon} focused={focused} />
          ),
        };
      }}
    >
      {names.map((tab) => (
        <Tab.Screen key={tab} name={tab}>
          {() => <TabStack tab={tab} screens={screens} />}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}

/**
 * The bar's height is not set here, because it depends on window and insets. It is added after
 * `styles.bar` when the options are built.
 */
const styles = StyleSheet.create({
  tab: { flex: 1 },
  bar: {
    borderTopWidth: 0,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: $palette.white,
    ...$shadow.floating,
  },
  label: { ...$type.caption, marginTop: 4 },
  badge: {
    ...$type.captionLabel,
    fontSize: 11,
    borderWidth: 1.6,
    borderColor: $palette.white,
    color: $palette.white,
    backgroundColor: $palette.red1,
  },
});
