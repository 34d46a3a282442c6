/*
 * Shows the title, an animation and the order's rows while an order is being made. Once
 * isOrderPlaced turns true, the looping animation gives way to one that isn't told to loop, and
 * the page starts to fade out. The two animations have different keys, so React mounts the second
 * afresh instead of handing a new source to the first.
 */
import { StyleSheet, Text, View } from 'react-native';

import working from '@/assets/animations/orderInTheMaking.json';
import placed from '@/assets/animations/orderPlaced.json';
import { Animation } from '@/components/global/Animation';
import { createMotion, MovingView } from '@/components/global/Moving';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { type OrderInfoRow } from '@/stores/useCheckoutStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { OrderSummary } from './OrderSummary';

interface CreatingOrderProps {
  isOrderPlaced: boolean;
  orderInfoDetails: OrderInfoRow[];
}

/** Goes once the order exists, just before the next view takes its place. */
export const CreatingOrder = ({ isOrderPlaced, orderInfoDetails }: CreatingOrderProps) => (
  <MovingView style={[styles.page, isOrderPlaced && motion.leave]}>
    <View style={styles.top}>
      <Text style={styles.title} numberOfLines={2} role="heading" aria-live="polite" {...recordable}>
        {t('purchaseState.weAreCreatingYourOrder').toUpperCase()}
      </Text>
      {isOrderPlaced ? (
        <Animation key="placed" source={placed} style={styles.picture} />
      ) : (
        <Animation key="working" source={working} style={styles.picture} isLooping />
      )}
    </View>
    <OrderSummary orderDetails={orderInfoDetails} />
  </MovingView>
);

/**
 * With a delay of 1500 and a duration of 400, the page stays fully visible at first and is gone at
 * 1900. 'forwards' holds the opacity at 0 from then on; without it the page would reappear until
 * it is unmounted.
 */
const motion = createMotion({
  leave: {
    animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
    animationDelay: 1500,
    animationDuration: 400,
    animationFillMode: 'forwards',
  },
});

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: $space.edge, paddingTop: $space.xl, gap: $space.l },
  top: { flexDirection: 'row', alignItems: 'center', gap: $space.s },
  title: { ...$type.title, flex: 1, color: $palette.textBlack },
  picture: { width: 90, height: 90 },
});
