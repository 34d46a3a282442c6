/*
 * Draws the icon of a tab, in shape and colour for the tab in front or for one behind.
 */
import { Icon, type IconName } from '@/components/global/Icon';
import { $palette } from '@/styles/palette';

/**
 * The order in a pair matters: the first icon is for the focused tab, the second for the others.
 * The keys are also the names that `TabIconProps` accepts.
 */
const icons = {
  home: ['homeActive', 'home'],
  coupons: ['couponsActive', 'coupons'],
  cart: ['cartActive', 'cart'],
  account: ['accountActive', 'account'],
  accountWarning: ['accountWarningActive', 'accountWarning'],
} as const satisfies Record<string, [active: IconName, inactive: IconName]>;

export interface TabIconProps {
  name: keyof typeof icons;
  focused: boolean;
}

export const TabIcon = ({ name, focused }: TabIconProps) => (
  <Icon name={icons[name][focused ? 0 : 1]} size={24} color={focused ? $palette.red1 : $palette.textBlack} />
);
