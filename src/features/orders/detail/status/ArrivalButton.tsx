/*
 * Draws the button with which a customer reports their arrival. It holds no state: the arrival
 * object handed in says what to show and does the telling when the button is pressed.
 */
import { StyleSheet } from 'react-native';

import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { type Arrival } from '../useArrival';

/** The customer is at the door: the kitchen may begin. */
export const ArrivalButton = ({ arrival }: { arrival: Arrival }) => {
  // isEnabled decides two things at once: whether the button can be pressed, and whether it reads
  // as an offer to tell or as being in the store already. isConfirmed only adds the check and the
  // red.
  const { isEnabled, isSending, isConfirmed, tell } = arrival;
  return (
    <Button
      viewStyle={[styles.button, isConfirmed && styles.confirmed]}
      disabledStyle={styles.disabled}
      disabled={!isEnabled}
      isLoading={isSending}
      loaderColor={$palette.white}
      iconRight={isConfirmed && <Icon name="check" size={20} color={$palette.white} />}
      onPress={tell}
    >
      {t(isEnabled ? 'orderDetails.arrived' : 'orderDetails.inStore')}
    </Button>
  );
};

const styles = StyleSheet.create({
  button: {
    width: '48%',
    marginVertical: $space.l,
    borderRadius: $radius.pill,
    backgroundColor: $palette.black2,
  },
  confirmed: { backgroundColor: $palette.red1 },
  disabled: { opacity: 0.5 },
});
