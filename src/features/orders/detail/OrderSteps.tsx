/*
 * Shows an order's progress as a row of bars and, while it is still to be collected, its pick-up
 * time. The number of bars comes from the workflow, the number of filled ones from the current
 * step, and the time from the order itself. The two parts do not depend on each other, and without
 * either the whole card is left out.
 */
import { type Order, type StepWorkflow } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { getStepNumberHelper, getTotalStepsHelper } from './steps';
import { readPickupTime } from './useArrival';

interface OrderStepsProps {
  orderDetails: Order | undefined;
  currentStep: { code: string } | undefined;
  orderSteps: StepWorkflow[] | undefined;
}

/** How far an order has come, and when it can be collected. */
export function OrderSteps({ orderDetails, currentStep, orderSteps }: OrderStepsProps) {
  const total = getTotalStepsHelper(orderSteps);
  // The step's number is found from its code alone, so it is capped at the bars there are: step 3
  // of a workflow with 2 stages fills 2. No known step counts as 1, which fills the first bar.
  const done = Math.min(getStepNumberHelper(currentStep?.code), total);
  // Whatever is not a 'DELIVERY' counts as a pick-up, even a missing allocation or order.
  const isToCollect = orderDetails?.allocation !== 'DELIVERY' && currentStep?.code !== 'DISPATCHED';
  // A promise that cannot be read, such as "soon", gives undefined and leaves the time out.
  const time = isToCollect ? readPickupTime(orderDetails?.pickupTime) : undefined;
  if (!total && !time) return null;
  return (
    <View style={styles.card}>
      {total > 0 && (
        <View
          style={styles.bars}
          role="progressbar"
          aria-label={`${t('orderDetails.step')} ${done}/${total}`}
          aria-valuemin={0}
          aria-valuemax={total}
          aria-valuenow={done}
        >
          {Array.from({ length: total }, (_, place) => (
            <View key={place} style={[styles.bar, place < done && styles.full]} />
          ))}
        </View>
      )}
      {time && (
        <View style={styles.time}>
          <Icon name="clock" size={20} />
          <Text style={styles.timeText} {...recordable}>
            {`${t('orderDetails.delivery')}: ${time.format('HH:mm')}`.toUpperCase()}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * `full` only changes the colour and must follow `bar` in the style array to win over its grey.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    gap: $space.m,
    width: '92%',
    marginTop: $space.m,
    padding: $space.l,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
    ...$shadow.card,
  },
  bars: { flexDirection: 'row', gap: $space.s },
  bar: { flex: 1, height: 6, borderRadius: $radius.pill, backgroundColor: $palette.gray2 },
  full: { backgroundColor: $palette.red1 },
  time: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: $space.s },
  timeText: { ...$type.smallLabel, fontFamily: 'bold', color: $palette.textBlack },
});
