/*
 * Shows the page of an order that has been handed over: an animation and the texts of the step,
 * then up to two extras. The rating depends on a feature flag, while the invitation and the naming
 * of the order depend on the customer being anonymous. The name itself is held by the parent and
 * only passed through to RenameOrder.
 */
import { type Order } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import orderDelivered from '@/assets/animations/orderDelivered.json';
import { Animation } from '@/components/global/Animation';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { RateOrder } from './RateOrder';
import { RenameOrder, type RenameOrderProps } from './RenameOrder';

/**
 * The name and its callback come from RenameOrderProps, so a change to that contract reaches this
 * component and its parent together.
 */
interface DeliveredOrderStatusProps extends RenameOrderProps {
  orderDetails: Order | undefined;
  title: string;
  description: string;
}

/** The food has arrived. */
export function DeliveredOrderStatus({
  orderDetails,
  title,
  description,
  name,
  onRename,
}: DeliveredOrderStatusProps) {
  // Read through a selector, so the page is drawn again when this one value changes and not at
  // other changes of the store.
  const isAnonymous = useAuthStore((state) => state.isAnonymous);
  // Undefined while the parameters aren't there, which counts as off. RateOrder isn't mounted
  // then, so its request for the rating status isn't made either.
  const isRatingOffered = useAppParametersStore(
    ({ appParameters }) => appParameters?.featureFlags?.withRatingOrder,
  );
  return (
    <View style={styles.page}>
      <Animation source={orderDelivered} style={styles.animation} />
      <Text style={styles.title} role="heading" aria-live="polite" {...recordable}>
        {title.toUpperCase()}
      </Text>
      <Text style={styles.description} {...recordable}>
        {description}
      </Text>
      {isAnonymous && (
        <>
          <View style={styles.divider} />
          <Text style={styles.invitation} {...recordable}>
            {t('orderDetails.buyFaster2').toUpperCase()}
          </Text>
        </>
      )}
      {isRatingOffered && <RateOrder order={orderDetails} />}
      {isAnonymous && <RenameOrder name={name} onRename={onRename} />}
    </View>
  );
}

/**
 * The page centres its children, so the texts and the divider need widths of their own to keep
 * clear of the edges.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: $space.m, paddingVertical: $space.xl },
  animation: { width: 190, height: 190 },
  title: { ...$type.pageTitle, textAlign: 'center', color: $palette.textBlack },
  description: { ...$type.body, width: '88%', textAlign: 'center', color: $palette.textBlack },
  divider: { width: '88%', height: 1, marginVertical: $space.m, backgroundColor: $palette.gray2 },
  invitation: {
    ...$type.label,
    fontFamily: 'bold',
    width: '72%',
    textAlign: 'center',
    color: $palette.textBlack,
  },
});
