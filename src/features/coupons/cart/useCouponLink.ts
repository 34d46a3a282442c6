import Toast from 'react-native-toast-message';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useCustomer } from '@/services/useCustomer';

import { redeemAndTell } from '../redeemCoupon';

/** Redeems the code of a link that has led to the cart, and shows what has come of it. */
export function useCouponLink(openWallet: () => void): void {
  const { couponCode, channelId } = useRouteParams('ShoppingCart');
  const { uid, isRegistered } = useCustomer();

  const redeem = async () => {
    if (!couponCode) return;
    if (!isRegistered) return Toast.show({ type: 'warning', text1: t('coupons.errors.loginNeededToRedeem') });
    if (await redeemAndTell({ code: couponCode, channelId }, 'ShoppingCart')) openWallet();
  };
  useDeepLinkEnd(CONSTANTS.DEEP_LINK_COLLECTIONS.COUPONS_DEEP_LINK, () => void redeem(), uid !== undefined);
}
