/*
 * Shows the customer's orders in two lists, those in progress and those done, both narrowed by the
 * same two filters. The filters turn into query parameters, so a new choice reads other lists. A
 * third query asks after the last payment, and its answer decides whether empty lists may be
 * called empty. Pulling the page down reads all three again.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logBrazeViewOrderHistoryUtility, logViewOrderHistoryUtility } from '@/analytics';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { useFetchLastPayment, useFetchOrderHistory } from '@/services/orders/hooks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { EmptyOrders } from './EmptyOrders';
import { getDateFilterHelper, getOrderHistoryStartEndDateHelper, orderTypesHelper } from './filters';
import { HistoryFilter } from './HistoryFilter';
import { HistorySection } from './HistorySection';
import { PaymentNote } from './PaymentNote';

/** The chosen one of a list that is built anew with each day and language. */
function useChoice<Item extends { id: number | string }>(choices: [Item, ...Item[]]) {
  // Keeps the id, not the item: the lists are rebuilt on each render, and a kept item would hold
  // on to its old name and years.
  const [id, setId] = useState(choices[0].id);
  // Has the shape of HistoryFilter's props, so that it can be spread into it. An id that is no
  // longer in the list falls back to the first choice.
  return {
    data: choices,
    selectedItem: choices.find((choice) => choice.id === id) ?? choices[0],
    onApply: (choice: Item) => setId(choice.id),
  };
}

/** What the customer has ordered, narrowed to a service and to a time. */
export function OrderHistory() {
  const { bottom } = useSafeAreaInsets();
  const types = useChoice(orderTypesHelper());
  const dates = useChoice(getDateFilterHelper());
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    logViewOrderHistoryUtility();
    logBrazeViewOrderHistoryUtility();
  }, []);

  const { allocation, catalogueId } = types.selectedItem;
  // The range is written in whole days, so the filters stay equal from render to render until the
  // day changes.
  const filters = { allocation, catalogueId, ...getOrderHistoryStartEndDateHelper(dates.selectedItem) };
  const inProgress = useFetchOrderHistory({ ...filters, category: 'IN_PROGRESS' });
  const done = useFetchOrderHistory({ ...filters, category: 'DONE' });
  // A list that hasn't arrived has no length and counts as not empty, so this is true only once
  // both have come back empty.
  const hasNoOrders = [inProgress, done].every(({ data }) => data?.length === 0);
  const payment = useFetchLastPayment(useIsFocused());
  // Without a network nothing is being read, and nobody shall wait for it.
  const isRefreshing = isAsked && (inProgress.isFetching || done.isFetching);
  // The first payment read holds the page back only where both lists are empty; orders at hand are
  // shown without waiting for it.
  const isAwaited = isRefreshing || (hasNoOrders && payment.isLoading);
  // The invitation to order needs more than this: no orders, and a payment read that succeeded and
  // found nothing. A failed one leads to PaymentNote's retry instead.
  const isKnown = inProgress.isSuccess && done.isSuccess && !isAwaited;

  const refresh = async () => {
    setIsAsked(true);
    // Not awaited: the pull-down spinner stands for the two lists alone.
    void payment.refetch();
    await Promise.all([inProgress.refetch(), done.refetch()]);
    setIsAsked(false);
  };
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + $space.xl }]}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={() => void refresh()} />}
    >
      <View style={styles.filters}>
        <HistoryFilter title={t('profile.ordersHistory.orderType')} {...types} />
        <HistoryFilter title={t('profile.ordersHistory.orderDate')} {...dates} />
      </View>
      {/* Where nothing can be read, the lists say so. */}
      {(isKnown || payment.data) && <PaymentNote payment={payment} />}
      <HistorySection
        title={t('profile.titleOrdersInProcess').toUpperCase()}
        history={inProgress}
        isAwaited={isAwaited}
        inProcess
      />
      <HistorySection title={t('profile.titleOrdersDelivered')} history={done} isAwaited={isAwaited} />
      {isKnown && hasNoOrders && payment.isSuccess && !payment.data && <EmptyOrders />}
    </ScrollView>
  );
}

/**
 * The template must not scroll, as OrderHistory brings its own ScrollView for pulling down to
 * refresh.
 */
export const OrdersHistoryScreen = () => (
  <ScreenTemplate scrollable={false}>
    <OrderHistory />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: $palette.white },
  content: { flexGrow: 1, gap: $space.xl, paddingHorizontal: $space.edge },
  filters: { flexDirection: 'row', gap: $space.s },
});
