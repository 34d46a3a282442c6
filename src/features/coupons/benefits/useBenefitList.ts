/*
 * Holds the state and actions behind the list of benefits and coupons of one service. The route
 * parameter picks the catalogue, which filters the wallet and selects the preloaded coupons to
 * fetch. Applying and redeeming go through the same `run`, so one `running` value speaks for both.
 */
import { type Benefit, type Coupon } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { CONSTANTS } from '@/config/constants';
import { DELIVERY, PICK_UP } from '@/config/services';
import { t } from '@/i18n';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useFetchPreloadedCoupons } from '@/services/coupons/hooks';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { getFailureText } from '@/utils/failures';

import { useApplyBenefit } from '../cart/useApplyBenefit';
import { redeemAndTell } from '../redeemCoupon';
import { filterBenefitsByCatalogueId } from './filterBenefits';

/** What can be saved on orders of one service, and the ways to make use of it. */
export function useBenefitList() {
  const navigation = useNavigation();
  const cache = useQueryClient();
  const { couponCatalogue } = useRouteParams('CouponBenefitList');
  // Any value other than 'delivery' counts as pick-up.
  const { catalogueId } = couponCatalogue === 'delivery' ? DELIVERY : PICK_UP;
  const wallet = useShoppingCartStore((state) => state.benefitsWallet?.benefits);
  const preloaded = useFetchPreloadedCoupons(catalogueId);
  const { applyBenefit, benefitApplied } = useApplyBenefit();
  const { running, run } = useOneAtATime<'application' | 'redemption'>();
  // Starts with the benefit that is already in the cart, if there is one. The initial value is
  // read on the first render alone.
  const [selectedId, setSelectedId] = useState(benefitApplied?.benefitId);
  // Looked up by id on each render, so a refreshed wallet yields its current object. A benefit
  // that has left the wallet gives undefined, and `apply` then does nothing.
  const selected = wallet?.find(({ benefitId }) => benefitId === selectedId);
  useDeepLinkEnd(CONSTANTS.DEEP_LINK_COLLECTIONS.COUPONS_DEEP_LINK);

  useEffect(() => {
    if (preloaded.isError) Toast.show({ type: 'error', text1: getFailureText(preloaded.error) });
  }, [preloaded.isError, preloaded.error]);

  // Focus is asked for when `openCart` is called, not when the button is pressed: whoever has left
  // the screen by then is not pulled into the cart.
  const apply = () => {
    const openCart = () => navigation.isFocused() && navigation.navigate('ShoppingCartNavigator');
    if (selected) run('application', () => applyBenefit(openCart, selected));
  };

  // The first code of the coupon is the one redeemed; a coupon without it ends in a warning and
  // sends nothing. The preloaded coupons are invalidated only after a redemption that succeeded,
  // and awaiting that keeps the task open until the refetch is done.
  const redeem = ({ codes }: Coupon) => {
    const code = codes?.[0]?.code;
    if (!code) return Toast.show({ type: 'warning', text1: t('coupons.errors.couponNotAvailable') });
    const workflow = useGlobalStore.getState().selectedWorkflow;
    run('redemption', async () => {
      if (await redeemAndTell({ code, preloaded: true, workflow, category: couponCatalogue }))
        await cache.invalidateQueries({ queryKey: ['preloadedCoupons'] });
    });
  };

  return {
    hasWallet: !!wallet?.length,
    benefits: filterBenefitsByCatalogueId(wallet, catalogueId) ?? [],
    selected,
    // Called with nothing, it clears the selection.
    select: (benefit?: Benefit) => setSelectedId(benefit?.benefitId),
    preloaded: preloaded.data ?? [],
    isLoading: preloaded.isLoading,
    running,
    apply,
    redeem,
  };
}
