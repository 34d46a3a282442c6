/*
 * Draws the details of an order as a column of rows, with an icon beside a title and its content.
 * The list wraps each row in a moving view that carries the fade and the dividing line, while the
 * row itself only lays out what it is given. A row with an error turns its title red and gets a
 * failure icon at its end.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/global/Icon';
import { createMotion, MovingView } from '@/components/global/Moving';
import { recordable } from '@/platform/usageMarks';
import { type OrderInfoRow } from '@/stores/useCheckoutStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCreditCardIconByTypeUtility } from '@/utils/cards';

/**
 * A name that isn't listed gives undefined, and the type says so, which makes the caller check
 * before drawing.
 */
const icons: Record<string, IconName | undefined> = {
  billing: 'billing',
  clock: 'clock',
  coins: 'coins',
  email: 'email',
  location: 'pin',
  store: 'store',
};

/** A row names a drawing of the app, or the brand of a card. */
function getIconHelper(name: string) {
  const icon = icons[name];
  // 24 is also the width of the icon column in `styles`.
  return icon ? <Icon name={icon} /> : getCreditCardIconByTypeUtility(name, 24);
}

/**
 * The title is marked recordable in each row, the content only where the row brings an `fsClass`.
 */
const OrderInfoItem = ({ icon, title, content, isError = false, fsClass }: OrderInfoRow) => (
  <View style={styles.row}>
    <View style={styles.icon}>{getIconHelper(icon)}</View>
    <View style={styles.texts}>
      <Text style={[styles.title, isError && styles.failed]} {...recordable}>
        {title}
      </Text>
      <Text style={styles.content} {...(fsClass ? recordable : {})}>
        {content}
      </Text>
    </View>
    {isError && <Icon name="failure" color={$palette.red3} />}
  </View>
);

interface OrderSummaryProps {
  orderDetails: OrderInfoRow[];
  /** The rows come in one after the other. */
  animated?: boolean;
}

/**
 * The icon name serves as the key, so two rows of one list must not share it. `comeIn` stands
 * further down but is read only on render, when the module has run to its end. The row at index 2
 * waits 2 × 750 = 1500 ms and is fully visible at 2000 ms; a seventh row would find no entry and
 * show at once.
 */
export const OrderSummary = ({ orderDetails, animated = true }: OrderSummaryProps) => (
  <View>
    {orderDetails.map((row, index) => (
      <MovingView key={row.icon} style={[index > 0 && styles.line, animated && comeIn[index]]}>
        <OrderInfoItem {...row} />
      </MovingView>
    ))}
  </View>
);

/** As many as there can be. */
const comeIn = [0, 1, 2, 3, 4, 5].map(
  (index) =>
    createMotion({
      row: {
        animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
        animationDelay: index * 750,
        animationDuration: 500,
        animationFillMode: 'both',
      },
    }).row,
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m, paddingVertical: $space.m },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: $palette.gray2 },
  icon: { width: 24, alignItems: 'center' },
  texts: { flex: 1 },
  title: { ...$type.label, color: $palette.textBlack },
  failed: { color: $palette.red3 },
  content: { ...$type.small, color: $palette.gray4 },
});
