import { type BaseOrder } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { recordable } from '@/platform/usageMarks';
import { type useFetchOrderHistory } from '@/services/orders/hooks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { OrderItem } from '../card/OrderItem';
import { ReadFailure } from './ReadFailure';

const Title = ({ children }: { children: string }) => (
  <Text style={styles.title} role="heading" {...recordable}>
    {children}
  </Text>
);

const SectionPlaceholder = ({ height }: { height: number }) => (
  <Placeholder style={styles.section}>
    <PlaceholderBlock width="45%" height={24} />
    <PlaceholderBlock height={height} radius={$radius.large} />
  </Placeholder>
);

interface HistorySectionProps {
  title: string;
  history: ReturnType<typeof useFetchOrderHistory>;
  /** There may be more to tell in a moment: the customer has asked for news, or a bank is asked. */
  isAwaited: boolean;
  inProcess?: boolean;
}

/**
 * The orders on their way, or those that are over. An order that was only looked for in vain isn't missing: whoever read
 * that they have none would order twice.
 */
export function HistorySection({ title, history, isAwaited, inProcess }: HistorySectionProps) {
  const { data: orders = [], error, isLoading, isSuccess, refetch } = history;
  if (isLoading || isAwaited) return <SectionPlaceholder height={inProcess ? 176 : 112} />;
  if (isSuccess && orders.length === 0) return null;
  return (
    <View style={styles.section}>
      <Title>{title}</Title>
      {!isSuccess && <ReadFailure error={error} onRetry={() => void refetch()} />}
      {orders.map((order: BaseOrder) => (
        <OrderItem key={order.id} order={order} inProcess={inProcess} executedGoBack />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: $space.m },
  title: { ...$type.subheading, color: $palette.textBlack },
});
