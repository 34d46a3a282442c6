/*
 * Gathers what the list of coupon groups needs: its sections, a loading flag and a handler that
 * opens a group. The fetched groups and the pictures from the app parameters are put together by
 * buildSectionsHelper on each render. Focus steers the fetch, the failure dialog and the view
 * events, while useCouponLinks deals with the deep links that end on this screen.
 */
import { type CouponCategory } from '@crunvo/records';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import {
  logBrazeViewCatalogueCoupons,
  logBrazeViewDigitalCouponsUtility,
  logBrazeViewStoreCouponsUtility,
  logViewCatalogueCoupons,
  logViewDigitalCouponsUtility,
  logViewStoreCouponsUtility,
} from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { useFailureDialog } from '@/navigation/useFailureDialog';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useFetchCategoryCoupon } from '@/services/coupons/hooks';
import { useFetchUser } from '@/services/users/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { getFailureText } from '@/utils/failures';

import { useOpenCoupon } from '../useOpenCoupon';
import { buildSectionsHelper } from './sections';

const { DEEP_LINK_COLLECTIONS: words, PRODUCT_SOURCE } = CONSTANTS;

/** Links lead here to the list itself, or to one of its coupons, which then opens. */
function useCouponLinks(): void {
  const { couponId } = useRouteParams('CouponsCategoryList');
  const { isFetching } = useFetchUser();
  const openCoupon = useOpenCoupon();
  useDeepLinkEnd(words.QR_COUPONS_LIST_DEEP_LINK);
  // The last argument turns true only when the user is no longer being fetched.
  useDeepLinkEnd(
    words.QR_COUPON_DETAILS_DEEP_LINK,
    () => void openCoupon({ source: PRODUCT_SOURCE.DEEP_LINK, couponId }),
    !isFetching,
  );
}

export function useCategoryList() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const workflow = useGlobalStore((state) => state.selectedWorkflow);
  const pictures = useAppParametersStore((state) => state.appParameters?.couponsCategoryImage);
  const { data, isLoading, isError, error, refetch } = useFetchCategoryCoupon(isFocused);
  // A screen stays mounted beneath those pushed over it, so without the focus check its failure
  // could be told on top of another screen.
  useFailureDialog(isError && isFocused, refetch, { description: getFailureText(error) });
  useCouponLinks();

  // Logs a view each time the screen regains focus, and again if the workflow changes while it is
  // in front.
  useEffect(() => {
    if (!isFocused) return;
    logViewCatalogueCoupons(workflow);
    logBrazeViewCatalogueCoupons(workflow);
  }, [isFocused, workflow]);

  const open = ({ id, name, coupons, type }: CouponCategory) => {
    const params = {
      title: name,
      coupons,
      couponCatalogue: type as 'delivery' | 'express' | undefined,
      couponCategoryId: id,
    };
    // The id tells the two kinds apart. The app's own groups are built with -1 and 0 and go on to
    // the benefits, while a group with id 12, say, opens its restaurant coupons. Another built-in
    // group would need an id of zero or less.
    if (id > 0) {
      logViewStoreCouponsUtility(name, workflow);
      logBrazeViewStoreCouponsUtility(name, workflow);
      return navigation.navigate('Coupons', params);
    }
    const { visitorType } = useGlobalStore.getState();
    logViewDigitalCouponsUtility(name, workflow, visitorType);
    logBrazeViewDigitalCouponsUtility(name, workflow, visitorType);
    navigation.navigate('CouponBenefitList', params);
  };

  return { sections: buildSectionsHelper(data, pictures), isLoading, open };
}
