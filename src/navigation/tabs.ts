import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { type TextKey } from '@/i18n';

import { withHeader } from './rootScreens';
import { type ScreenName, type TabRoutes } from './routes';
import { type TabIconProps } from './TabIcon';

interface TabSettings {
  label: TextKey;
  icon: TabIconProps['name'];
  /** The first one is where the tab starts. */
  screens: [[ScreenName], ...[ScreenName, NativeStackNavigationOptions?][]];
}

/** The tabs in their order, with the screens of each. */
export const tabs: Record<keyof TabRoutes, TabSettings> = {
  HomeNavigator: {
    label: 'tabBar.home',
    icon: 'home',
    screens: [['Home'], ['CategoriesHome', withHeader], ['ProductsHome', withHeader]],
  },
  CouponsNavigator: {
    label: 'tabBar.coupons',
    icon: 'coupons',
    screens: [['CouponsCategoryList'], ['CouponDetails']],
  },
  ShoppingCartNavigator: { label: 'tabBar.shoppingcart', icon: 'cart', screens: [['ShoppingCart']] },
  ProfileNavigator: { label: 'tabBar.profile', icon: 'account', screens: [['Profile']] },
};
