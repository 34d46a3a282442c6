/*
 * Maps each tab to its label, icon and screens. The root router searches the same table:
 * `navigate('Home')` finds HomeNavigator here and is led through TabNavigator to it, so a screen
 * moved to another tab is also reached there.
 */
import { type TextKey } from '@/i18n';

import { type ScreenOptions, withHeader } from './headers';
import { couponHeader, menuHeader } from './rootScreens';
import { type ScreenName, type TabRoutes } from './routes';
import { type TabIconProps } from './TabIcon';

interface TabSettings {
  label: TextKey;
  /**
   * Taken from the icon component's own props, so a name it doesn't accept fails the type check.
   */
  icon: TabIconProps['name'];
  /** The first one is where the tab starts. */
  screens: [[ScreenName, ScreenOptions?], ...[ScreenName, ScreenOptions?][]];
}

/** The tabs in their order, with the screens of each. */
export const tabs: Record<keyof TabRoutes, TabSettings> = {
  HomeNavigator: {
    label: 'tabBar.home',
    icon: 'home',
    screens: [['Home'], ['CategoriesHome', menuHeader], ['ProductsHome', menuHeader]],
  },
  CouponsNavigator: {
    label: 'tabBar.coupons',
    icon: 'coupons',
    screens: [['CouponsCategoryList'], ['CouponDetails', couponHeader()]],
  },
  ShoppingCartNavigator: {
    label: 'tabBar.shoppingcart',
    icon: 'cart',
    screens: [['ShoppingCart', withHeader('tabBar.shoppingcart', { isClosing: true })]],
  },
  ProfileNavigator: { label: 'tabBar.profile', icon: 'account', screens: [['Profile']] },
};
