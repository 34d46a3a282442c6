/*
 * Lists the coupons of the category that the route names, and opens the one that is tapped. The
 * answer holds a list of categories, from which the helper picks the one with the route's id and
 * keeps its available coupons. QrCouponList shows placeholders, a message with a retry, or the
 * list; Coupons adds the refresh on each focus. CouponsScreen puts this into a template that does
 * not scroll, since the FlatList scrolls by itself.
 */
import { type Coupon } from '@crunvo/records';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import Toast from 'react-native-toast-message';

import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { useTitle } from '@/navigation/headers';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useFetchCategoryCoupon } from '@/services/coupons/hooks';
import { $space } from '@/styles/layout';
import { getFailureText } from '@/utils/failures';
import { getCDNImageBodyUtility } from '@/utils/images';

import { CouponCard, CouponCardPlaceholder } from '../CouponCard';
import { useOpenCoupon } from '../useOpenCoupon';
import { getCouponCategoryAndCouponsHelper } from './category';

/** Whoever comes back, from a coupon for instance, sees what there is now. */
function useFreshCategories(): void {
  const cache = useQueryClient();
  // The focus effect runs again whenever its callback changes, so useCallback keeps one function
  // per cache; a new one on each render would invalidate each time. void drops the promise,
  // because an effect may return only a cleanup function.
  useFocusEffect(
    useCallback(() => void cache.invalidateQueries({ queryKey: ['couponsCategory', 'list'] }), [cache]),
  );
}

/** The coupons of one group, each to be shown in a restaurant. */
export function QrCouponList() {
  const navigation = useNavigation();
  const { couponCategoryId, title = '' } = useRouteParams('Coupons');
  const { data, isFetching, isSuccess, isLoadingError, error, refetch } = useFetchCategoryCoupon();
  const openCoupon = useOpenCoupon();
  // The helper gives undefined both before there is data and when no category has the id; the
  // empty object lets both names simply be undefined then.
  const { couponCategory, coupons } = getCouponCategoryAndCouponsHelper(couponCategoryId, data) ?? {};
  const category = couponCategory?.name ?? '';
  // The title from the route stands in until the category's own name is loaded.
  useTitle(couponCategory?.name ?? title);

  const leaveUnknownCategory = () => {
    // A missing category proves an unknown id only after a successful answer. While loading or
    // after a failure the customer stays.
    if (!isSuccess || couponCategory) return;
    navigation.goBack();
    Toast.show({ type: 'error', text1: t('coupons.errors.couponCategoryNoExist') });
  };
  useDeepLinkEnd(
    CONSTANTS.DEEP_LINK_COLLECTIONS.QR_COUPONS_LIST_DEEP_LINK,
    leaveUnknownCategory,
    !isFetching,
  );

  const handlePress = ({ id, text }: Coupon) =>
    void openCoupon({ couponId: id, title: text, source: 'store_coupon', category });

  // This also holds during a refetch, so placeholders replace a list that is pulled down, and the
  // list's own refreshing can stay false.
  if (isFetching)
    return (
      <View style={styles.content}>
        <CouponCardPlaceholder count={3} />
      </View>
    );
  // True only when the first load fails. If a later refetch fails, the list from the last answer
  // stays.
  if (isLoadingError)
    return (
      <MessagePage
        picture={<Picture name="emptyWallet" width={200} />}
        title={getFailureText(error)}
        actions={[{ text: t('common.tryAgain'), onPress: () => void refetch(), look: 'dark' }]}
      />
    );
  return (
    <FlatList
      data={coupons}
      keyExtractor={(_coupon, position) => String(position)}
      renderItem={({ item }) => (
        <CouponCard
          image={getCDNImageBodyUtility(item.id, item.text, item.image?.app_list ?? '')}
          onPress={() => handlePress(item)}
        />
      )}
      ListEmptyComponent={
        <MessagePage
          picture={<Picture name="emptyWallet" width={200} />}
          title={t('coupons.noCoupons').toUpperCase()}
          description={t('coupons.tryLater')}
        />
      }
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      refreshing={false}
      onRefresh={() => void refetch()}
    />
  );
}

export function Coupons() {
  useFreshCategories();
  return <QrCouponList />;
}

export const CouponsScreen = () => (
  <ScreenTemplate scrollable={false}>
    <Coupons />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: $space.l, padding: $space.edge },
});
