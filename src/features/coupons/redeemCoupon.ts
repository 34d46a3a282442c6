import Toast from 'react-native-toast-message';

import { logBrazeRedeemCouponCodeUtility, logRedeemCouponCodeUtility } from '@/analytics';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { redeemCoupon } from '@/platform/cartEngine';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { locateCart } from '@/utils/cart';
import { getFailureText, ReadableError } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { logCouponError } from './cart/applyBenefit';

export interface Redemption {
  code: string;
  /** The service in which the code was found. */
  channelId?: string;
  /** The coupon was there for everybody to tap. */
  preloaded?: boolean;
  workflow?: string;
  category?: string;
}

/** How the back end begins when it knows the code as used. That is worth reading; its other words are not. */
const alreadyRedeemed = 'Cupón ya canjeado';

/** Puts what a coupon code gives into the customer's wallet. Fails with a text for them. */
export async function redeemCouponUtility({
  code,
  channelId,
  preloaded,
  workflow,
  category,
}: Redemption): Promise<void> {
  const identity = useAuthStore.getState();
  const vendorId = useVendorsStore.getState().selectedVendorId || undefined;
  const wallet = { ...locateCart(!hasAccount(identity), identity.uid ?? ''), apiURL: settings.API_URL };
  try {
    const { data } = await redeemCoupon(
      { ...wallet, vendorId },
      code,
      channelId ? new Headers({ channelId }) : undefined,
    );
    const redeemed = {
      couponCode: code,
      vendorId,
      preloaded,
      workflowContext: workflow,
      visitorType: useGlobalStore.getState().visitorType,
      benefitAmountRedeemed: data
        ?.filter((entry) => entry.code === code)
        .reduce((sum, { benefit }) => sum + benefit.limit_benefit, 0),
      category,
    };
    logRedeemCouponCodeUtility(redeemed);
    logBrazeRedeemCouponCodeUtility(redeemed);
  } catch (failure) {
    logCouponError(code, failure);
    const { message = '' } = failure as Partial<Error>;
    throw new ReadableError(
      message.includes(alreadyRedeemed) ? message : t('coupons.errors.errorRedeemCoupon'),
    );
  }
}

/**
 * The same for screens: tells the customer how it went, and says whether it went well. Who types a wrong code makes
 * no fault of ours; a failure that is one is reported from the given place.
 */
export async function redeemAndTell(redemption: Redemption, reportFrom?: string): Promise<boolean> {
  try {
    await redeemCouponUtility(redemption);
    Toast.show({ type: 'success', text1: t('coupons.codeSuccessfullyRedeemed') });
    return true;
  } catch (failure) {
    if (reportFrom) notify(failure, 'Redeem coupon', reportFrom);
    Toast.show({ type: 'error', text1: getFailureText(failure) });
    return false;
  }
}
