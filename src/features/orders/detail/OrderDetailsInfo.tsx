/*
 * Draws an order as a paper ticket between two jagged edges: rows of details, then the payment's
 * reference and state, then the order's code. The helpers of `orderInfo` turn the order, the
 * selected country's code and the till time into texts, and the component filters and lays them
 * out. Texts that the usage recorder may keep are spread with `recordable`; the contents of the
 * rows and the order's code are left without it.
 */
import { type Order } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { useDimensions } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { isPaymentRefused } from '@/services/orders/paymentOutcome';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { getItemListHelper, getPaymentReference, getPaymentStatusHelper } from './orderInfo';

/**
 * Side of one square of the jagged edge. The strip's height and its padding derive from it too, so
 * the edge scales as a whole.
 */
const tooth = 18;

/** The edge of a ticket that was torn off. */
function Serration({ atEnd = false }: { atEnd?: boolean }) {
  // A width of 390 gives floor(390 / 18) = 21 squares. Their side margins come on top of that, and
  // the strip's hidden overflow cuts off whatever runs past it.
  const { width } = useDimensions({ container: 'screen' });
  return (
    <View style={[styles.serration, atEnd ? styles.lowerEdge : styles.upperEdge]} aria-hidden>
      {Array.from({ length: Math.floor(width / tooth) }, (_, place) => (
        <View key={place} style={styles.tooth} />
      ))}
    </View>
  );
}

interface TransactionLineProps {
  label: string;
  value: string;
  /** The usage recorder may keep the value. */
  isRecordable?: boolean;
}

/**
 * Spreading `false` adds no props, so a value is marked as recordable only when the caller asks
 * for it, while the label is marked regardless.
 */
const TransactionLine = ({ label, value, isRecordable = false }: TransactionLineProps) => (
  <View style={styles.line}>
    <Text style={styles.label} {...recordable}>
      {label}
    </Text>
    <Text style={styles.value} {...(isRecordable && recordable)}>
      {value}
    </Text>
  </View>
);

interface OrderDetailsInfoProps {
  /**
   * May be undefined: the ticket is then still drawn, with the helpers' answers for no order and
   * an empty code.
   */
  orderData: Order | undefined;
  /** When the restaurant's till got the order. */
  injectionTime: string | undefined;
}

/** The order's ticket: when, where, for whom and how it is paid. */
export function OrderDetailsInfo({ orderData, injectionTime }: OrderDetailsInfoProps) {
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code);
  // A refusal found in the cart outranks its stored `paymentStatus`: the state line then gets
  // 'REJECTED' whatever that field says. Without a cart the check is skipped and the status helper
  // receives undefined.
  const cart = orderData?.shoppingCart;
  // Rows with empty content are dropped before drawing. A content of blanks and a dash is not
  // empty and stays, such as the `' -  '` that `detail.test.ts` expects for no order. The title is
  // the React key, so no two rows may share one.
  const rows = getItemListHelper(orderData, countryCode, injectionTime);
  return (
    <View style={styles.block}>
      <Serration />
      <View style={styles.ticket}>
        <Text style={styles.title} role="heading" {...recordable}>
          {t('orderDetails.orderDetails')}
        </Text>
        {rows
          .filter(({ content }) => content)
          .map(({ icon, title, content }) => (
            <View key={title} style={styles.row}>
              <Icon name={icon} />
              <View style={styles.texts}>
                <Text style={styles.rowTitle} {...recordable}>
                  {title}
                </Text>
                <Text style={styles.content}>{content}</Text>
              </View>
            </View>
          ))}
        <View style={styles.divider} />
        <Text style={styles.subtitle} role="heading" {...recordable}>
          {t('orderDetails.transactionInfo')}
        </Text>
        <TransactionLine
          label={`${t('orderDetails.reference')}:`}
          value={getPaymentReference(orderData, countryCode)}
          isRecordable
        />
        <TransactionLine
          label={`${t('orderDetails.state')}:`}
          value={getPaymentStatusHelper(cart && isPaymentRefused(cart) ? 'REJECTED' : cart?.paymentStatus)}
          isRecordable
        />
        <View style={styles.divider} />
        <TransactionLine label={`${t('orderDetails.orderCode')} : `} value={orderData?.seq_id ?? ''} />
      </View>
      <Serration atEnd />
    </View>
  );
}

/**
 * With a tooth of 18, the upper strip pushes its squares down by 9, which puts their centres on
 * its lower border: only the upward points remain visible. The lower strip mirrors this. Teeth and
 * ticket must share one background colour, or the edge no longer looks like part of the paper.
 */
const styles = StyleSheet.create({
  block: { marginVertical: $space.l, overflow: 'hidden' },
  serration: { flexDirection: 'row', height: tooth, overflow: 'hidden' },
  upperEdge: { alignItems: 'flex-start', paddingTop: tooth / 2 },
  lowerEdge: { alignItems: 'flex-end', justifyContent: 'flex-end', paddingBottom: tooth / 2 },
  tooth: {
    width: tooth,
    height: tooth,
    marginHorizontal: $space.xs,
    borderRadius: $space.xs,
    backgroundColor: $palette.gray14,
    transform: [{ rotate: '45deg' }],
  },
  ticket: {
    gap: $space.l,
    paddingVertical: $space.l,
    paddingHorizontal: $space.xl,
    backgroundColor: $palette.gray14,
  },
  title: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  subtitle: { ...$type.label, color: $palette.textBlack },
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.l },
  texts: { flex: 1 },
  rowTitle: { ...$type.small, color: $palette.gray9 },
  content: { ...$type.label, color: $palette.textBlack },
  divider: { height: 1, backgroundColor: $palette.gray2 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: $space.l },
  label: { ...$type.body, color: $palette.gray9 },
  value: { ...$type.label, flexShrink: 1, textAlign: 'right', color: $palette.textBlack },
});
