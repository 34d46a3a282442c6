/*
 * Shows a failed checkout: the reason, the time, the order's rows and two buttons. The reason, the
 * placed order and the agreed total come from the checkout store, the rows and the retry from the
 * parent. A missing reason falls back to a general text, while a missing reference or total leaves
 * out its line.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { type OrderInfoRow, useCheckoutStore } from '@/stores/useCheckoutStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { currencyFormatUtility } from '@/utils/money';

import { OrderSummary } from './OrderSummary';

/**
 * Puts a label and its value at opposite ends of one row.
 */
const Line = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.line}>
    <Text style={styles.quiet} {...recordable}>
      {label}
    </Text>
    <Text style={styles.value} {...recordable}>
      {value}
    </Text>
  </View>
);

interface OrderStatusProps {
  orderInfo: OrderInfoRow[];
  /**
   * Retrying is left to the parent; the other button needs no callback, as it navigates to the
   * cart from here.
   */
  onPressTryAgainButton: () => void;
}

/** Why there is no order, or none that is paid, and the ways on. */
export function OrderStatus({ orderInfo, onPressTryAgainButton }: OrderStatusProps) {
  const navigation = useNavigation();
  // Without a selector, any change in the checkout store renders this view again, which is why the
  // time below must not be computed in the render itself.
  const { placementFailure, placedOrder, agreedTotal } = useCheckoutStore();
  // React calls the initializer only on the first render, so the time shown is when this view was
  // mounted and stays put through later renders. A new mount takes a new time.
  const [failedAt] = useState(() => dayjs().format('DD/MM/YY - HH:mm'));
  // Stays undefined when no order was placed or its cart lists no payment, and then the line with
  // the number is left out. Only the first listed payment is looked at.
  const orderNumber = placedOrder?.shoppingCart.paidPaymentMethods?.[0]?.lastRetry?.reference;

  // The total is compared with undefined rather than tested for truth, so a total of 0 still gets
  // its row. The message uses ||, so an empty text is replaced as well. The buttons stand outside
  // the ScrollView and stay in reach however long the rows are.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content} alwaysBounceVertical={false}>
        <View style={styles.header}>
          <Text style={styles.title} role="heading" aria-live="assertive" {...recordable}>
            {placementFailure?.message || t('common.orderRejected')}
          </Text>
          <Picture name="mascotSad" width={96} />
        </View>
        {orderNumber && <Line label={t('purchaseState.orderNumber')} value={orderNumber} />}
        <Line
          label={`${t('common.date')}${t('common.and')}${t('common.hour').toLowerCase()}`}
          value={failedAt}
        />
        <View style={styles.card}>
          <OrderSummary orderDetails={orderInfo} animated={false} />
          {agreedTotal !== undefined && (
            <View style={[styles.line, styles.total]}>
              <Text style={styles.totalText} {...recordable}>
                {t('shoppingCart.total').toUpperCase()}
              </Text>
              <Text style={styles.totalText} {...recordable}>
                {currencyFormatUtility({ number: agreedTotal })}
              </Text>
            </View>
          )}
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <Button onPress={onPressTryAgainButton}>{t('common.tryAgain2')}</Button>
        <Button
          viewStyle={styles.light}
          textStyle={styles.lightText}
          onPress={() => navigation.navigate('ShoppingCartNavigator')}
        >
          {t('purchaseState.changePaymentMethod')}
        </Button>
      </View>
    </View>
  );
}

/**
 * The shared type and shadow styles are spread first, so the keys written after them win.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: $space.edge, gap: $space.m },
  header: { flexDirection: 'row', alignItems: 'center', gap: $space.l, marginBottom: $space.s },
  title: { ...$type.title, flex: 1, color: $palette.textBlack },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: $space.l },
  quiet: { ...$type.body, color: $palette.gray4 },
  value: { ...$type.label, color: $palette.textBlack },
  card: {
    ...$shadow.card,
    marginTop: $space.s,
    paddingHorizontal: $space.l,
    paddingVertical: $space.s,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
  },
  total: { paddingVertical: $space.m, borderTopWidth: 1, borderTopColor: $palette.gray2 },
  totalText: { ...$type.subheading, color: $palette.textBlack },
  footer: { padding: $space.edge, gap: $space.m },
  light: { backgroundColor: $palette.white, borderWidth: 1, borderColor: $palette.gray2 },
  lightText: { color: $palette.textBlack },
});
