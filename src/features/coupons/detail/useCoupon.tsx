import { type Coupon } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { logBrazeViewQRStoreCouponBrazeUtility, logViewQRStoreCouponUtility } from '@/analytics';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';
import { useFailureDialog } from '@/navigation/useFailureDialog';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useFetchCouponDetail } from '@/services/coupons/hooks';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { hasEnded } from '@/utils/dates';
import { getFailureText } from '@/utils/failures';

const codeLifetimeMs = 5 * 60 * 1000;

/** The code that people can read: the one made for them, or else the code itself. */
const getCaption = ({ additional_info: info, codes }: Coupon) => info?.friendlyCode ?? codes?.[0]?.code;

/** Tells that a coupon is over, and leads back to the others. */
function useExpiryDialog(isOver: boolean): void {
  const navigation = useNavigation();
  const open = useEffectEvent(() =>
    useGlobalStore.getState().setMessageError({
      show: true,
      errorMessage: {
        icon: <Picture name="qrError" />,
        title: t('coupons.errors.couponNotAvailable'),
        description: t('coupons.errors.expiredCoupon'),
        tryAgainText: t('coupons.errors.exploreCoupons'),
        onPressTryAgain: navigation.goBack,
      },
    }),
  );
  useEffect(() => {
    if (isOver) open();
  }, [isOver]);
}

/** A code of the till. It lives for five minutes from the answer that brought it, also out of the cache. */
export interface LiveCode {
  token: string;
  caption?: string;
  expiresAt: number;
}

/** The coupon that the customer shows at the till, with a code that is good now. */
export function useCoupon() {
  const { couponId, source, category } = useRouteParams('CouponDetails');
  const visitorType = useGlobalStore((state) => state.visitorType);
  const { data: coupon, dataUpdatedAt, isError, error, refetch } = useFetchCouponDetail(couponId);
  const [openedAt] = useState(Date.now);
  const [endedAnswer, setEndedAnswer] = useState<number>();
  useFailureDialog(isError, refetch, { description: getFailureText(error) });
  useExpiryDialog(Boolean(coupon?.end_date && hasEnded(coupon.end_date)));

  useEffect(() => {
    if (!coupon) return;
    const view = { coupon, source, category, visitorType };
    logViewQRStoreCouponUtility(view);
    logBrazeViewQRStoreCouponBrazeUtility(view);
  }, [coupon, source, category, visitorType]);

  const token = coupon?.codes?.[0]?.jwt?.token;
  const expiresAt = dataUpdatedAt + codeLifetimeMs;
  const isAlive = endedAnswer !== dataUpdatedAt && expiresAt > openedAt;
  const code: LiveCode | undefined =
    coupon && token && isAlive ? { token, caption: getCaption(coupon), expiresAt } : undefined;

  const renewCode = () => {
    setEndedAnswer(dataUpdatedAt);
    void refetch();
  };
  return { coupon, code, hasNoCode: coupon !== undefined && !token, category, renewCode };
}
