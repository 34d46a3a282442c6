/*
 * Draws the card of one order, with more on it while the order is in process: a state pill, a
 * coloured badge and a footer with a help button. Two layers make up the card: a pressable surface
 * fills it and opens the order's page, and the visible content lies on top and lets touches fall
 * through. The surface's label speaks for the content, which is hidden from screen readers.
 */
import { type BaseOrder } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getFormatDayNameAndDateUtility } from '@/utils/dates';
import { currencyFormatUtility } from '@/utils/money';
import { callSupport } from '@/utils/support';

import { getOrderIconHelper } from './orderIcon';

export interface OrderItemProps {
  /**
   * Partial, and optional as a whole: each field is read with a fallback, so a card with little
   * known still draws.
   */
  order?: Partial<BaseOrder>;
  /** The order is on its way. */
  inProcess?: boolean;
  /** Of the card's ground. */
  customStyle?: StyleProp<ViewStyle>;
  /** Whoever closes the order's page comes back here, not to the profile. */
  executedGoBack?: boolean;
}

/**
 * Any allocation other than DELIVERY, a missing one included, reads as the second service. Without
 * a cart or a bill the formatter gets undefined as its number.
 */
const getSummary = ({ allocation, shoppingCart }: Partial<BaseOrder>) => {
  const service = t(allocation === 'DELIVERY' ? 'common.delivery' : 'common.crunvoExpress');
  return `${service} . ${currencyFormatUtility({ number: shoppingCart?.billTotal?.total })}`;
};

const Badge = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.badge, style]}>{children}</View>
);

/**
 * The phone number is read at the press, not while drawing, so parameters that arrive later are
 * still used and the button needs no subscription.
 */
const HelpButton = () => (
  <Touchable
    hitSlop={15}
    onPress={() => callSupport(useAppParametersStore.getState().appParameters?.contactPhone)}
  >
    <Text style={styles.help} {...recordable}>
      {t('profile.orderHelp')}
    </Text>
  </Touchable>
);

/**
 * Only looks like a link: in both places it lies under pointerEvents none, and a touch on it
 * reaches the surface behind.
 */
const DetailLabel = () => (
  <Text style={styles.detail} {...recordable}>
    {t('profile.orderDetail')}
  </Text>
);

/** One order, wherever orders are listed. It leads to the order's page. */
export function OrderItem({ order = {}, inProcess = false, customStyle, executedGoBack }: OrderItemProps) {
  const { navigate } = useNavigation();
  // The id is compared with undefined at the press, so an order without one leads nowhere, while
  // an id of 0 would still open its page.
  const { id, orderDate, channelId, step } = order;
  // An empty title falls back as well as a missing one, which ?? would let through.
  const state = step?.title_frontend || t('profile.pendingOrder');
  // Without a date this is an empty string, which the filter takes out of the spoken label, so no
  // stray comma is left there.
  const day = orderDate ? getFormatDayNameAndDateUtility(orderDate).toUpperCase() : '';
  const summary = getSummary(order);

  // The surface has to stay the first child, as later siblings are drawn above it and get touches
  // first. The footer is box-none: its help button takes presses, while the room around it passes
  // them on to the surface.
  return (
    <View style={styles.card}>
      {/* Behind the help button, not around it: a button can't hold another one. */}
      <Touchable
        style={[styles.surface, customStyle]}
        aria-label={[inProcess && state, day, summary, t('profile.orderDetail')].filter(Boolean).join(', ')}
        onPress={() => id !== undefined && navigate('OrderDetail', { orderId: id, executedGoBack })}
      />
      <View style={styles.content} pointerEvents="none" aria-hidden>
        <Badge style={inProcess && styles.activeBadge}>
          {getOrderIconHelper(String(channelId), inProcess)}
        </Badge>
        <View style={styles.texts}>
          {inProcess && (
            <View style={styles.state}>
              <Text style={styles.stateText} {...recordable}>
                {state}
              </Text>
            </View>
          )}
          <Text style={styles.day} {...recordable}>
            {day}
          </Text>
          <Text style={styles.summary} {...recordable}>
            {summary}
          </Text>
          {!inProcess && <DetailLabel />}
        </View>
      </View>
      {inProcess && (
        <View style={styles.footer} pointerEvents="box-none">
          <HelpButton />
          <View pointerEvents="none" aria-hidden>
            <DetailLabel />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The surface carries the background and the rounding instead of the card, which is why
 * customStyle is applied to it. Being absolute, it takes no part in the card's gap and padding.
 */
const styles = StyleSheet.create({
  card: { gap: $space.l, padding: $space.l },
  surface: { ...StyleSheet.absoluteFill, borderRadius: $radius.large, backgroundColor: $palette.gray1 },
  content: { flexDirection: 'row', alignItems: 'flex-start', gap: $space.l },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  activeBadge: { backgroundColor: $palette.red1 },
  texts: { flex: 1, alignItems: 'flex-start', gap: $space.xs },
  state: {
    marginBottom: $space.xs,
    paddingVertical: $space.xs,
    paddingHorizontal: $space.m,
    borderRadius: $radius.pill,
    backgroundColor: $palette.black2,
  },
  stateText: { ...$type.captionLabel, color: $palette.white },
  day: { ...$type.label, color: $palette.textBlack },
  summary: { ...$type.small, color: $palette.gray9 },
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: $space.m,
    borderTopWidth: 1,
    borderTopColor: $palette.gray2,
  },
  help: { ...$type.smallLabel, color: $palette.textBlack },
  detail: { ...$type.smallLabel, color: $palette.red1 },
});
