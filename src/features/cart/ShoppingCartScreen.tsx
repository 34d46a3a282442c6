/*
 * Frames the cart with scrolling turned off, since ShoppingCart scrolls itself.
 */
import { ScreenTemplate } from '@/components/global/ScreenTemplate';

import { ShoppingCart } from './ShoppingCart';

export const ShoppingCartScreen = () => (
  <ScreenTemplate scrollable={false}>
    <ShoppingCart />
  </ScreenTemplate>
);
