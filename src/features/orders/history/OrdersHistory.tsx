import { useEffect, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logBrazeViewOrderHistoryUtility, logViewOrderHistoryUtility } from '@/analytics';
import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { useFetchOrderHistory, useIsOrderBeingPaid } from '@/services/orders/hooks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { EmptyOrders } from './EmptyOrders';
import { getDateFilterHelper, getOrderHistoryStartEndDateHelper, orderTypesHelper } from './filters';
import { HistoryFilter } from './HistoryFilter';
import { HistorySection } from './HistorySection';
import { ReadFailure } from './ReadFailure';

/** The chosen one of a list that is built anew with each day and language. */
function useChoice<Item extends { id: number | string }>(choices: [Item, ...Item[]]) {
  const [id, setId] = useState(choices[0].id);
  return {
    data: choices,
    selectedItem: choices.find((choice) => choice.id === id) ?? choices[0],
    onApply: (choice: Item) => setId(choice.id),
  };
}

/** Whoever read that they have no order while a bank may still pay one would order twice. */
function NoOrders({ payment }: { payment: ReturnType<typeof useIsOrderBeingPaid> }) {
  if (!payment.isSuccess) return <ReadFailure error={payment.error} onRetry={() => void payment.refetch()} />;
  if (!payment.data) return <EmptyOrders />;
  return (
    <MessagePage
      picture={<Picture name="order" />}
      title={t('purchaseState.validatingPayment').toUpperCase()}
      description={t('purchaseState.validatingPaymentDescription')}
    />
  );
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
  const filters = { allocation, catalogueId, ...getOrderHistoryStartEndDateHelper(dates.selectedItem) };
  const inProgress = useFetchOrderHistory({ ...filters, category: 'IN_PROGRESS' });
  const done = useFetchOrderHistory({ ...filters, category: 'DONE' });
  const hasNoOrders = [inProgress, done].every(({ data }) => data?.length === 0);
  const payment = useIsOrderBeingPaid(hasNoOrders);
  // Without a network nothing is being read, and nobody shall wait for it.
  const isRefreshing = isAsked && (inProgress.isFetching || done.isFetching);
  const isAwaited = isRefreshing || payment.isLoading;
  const isKnown = inProgress.isSuccess && done.isSuccess && !isAwaited;

  const refresh = async () => {
    setIsAsked(true);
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
      <HistorySection
        title={t('profile.titleOrdersInProcess').toUpperCase()}
        history={inProgress}
        isAwaited={isAwaited}
        inProcess
      />
      <HistorySection title={t('profile.titleOrdersDelivered')} history={done} isAwaited={isAwaited} />
      {isKnown && hasNoOrders && <NoOrders payment={payment} />}
    </ScrollView>
  );
}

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
