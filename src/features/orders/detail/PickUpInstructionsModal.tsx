/*
 * Shows a bottom dialog that tells how to collect an order, worded for cash or for card. Each
 * wording is a constant of icons and text keys; the order's payment method selects one, and the
 * same markup draws either. The parent owns the visibility: `show` is passed to the dialog, and
 * the buttons here only report through `onClose`.
 */
import { type Order } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { BottomDialog } from '@/components/global/BottomDialog';
import { Icon, type IconName } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { Picture } from '@/components/global/Picture';
import { Touchable } from '@/components/global/Touchable';
import { PaymentMethodId } from '@/config/payments';
import { t, type TextKey } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getPaymentMethodId } from '@/utils/orders';

/**
 * What differs between the two wordings. It holds text keys instead of texts, so the translation
 * happens while drawing and not when the module is loaded.
 */
interface Instructions {
  /**
   * A tuple, so each wording must bring two icons. Their names are the React keys, so they must
   * differ.
   */
  icons: [IconName, IconName];
  question: TextKey;
  /**
   * Drawn from top to bottom in this order, each with a dot in front. A key may appear only once
   * in a list, as it identifies its line for React.
   */
  steps: TextKey[];
}

/**
 * Adding a step here needs no change to the markup, which draws as many as the list has.
 */
const withCash: Instructions = {
  icons: ['cash', 'service'],
  question: 'orderDetails.didYouPayWithCash',
  steps: [
    'orderDetails.pickUpPaymentWithCashStep1',
    'orderDetails.pickUpPaymentWithCashStep2',
    'orderDetails.pickUpPaymentWithCashStep3',
  ],
};
/**
 * Also the default: any order whose method is not found to be cash gets these steps.
 */
const withCard: Instructions = {
  icons: ['card', 'qr'],
  question: 'orderDetails.didYouPayWithCard',
  steps: [
    'orderDetails.pickUpPaymentWithCardStep1',
    'orderDetails.pickUpPaymentWithCardStep2',
    'orderDetails.pickUpPaymentWithCardStep3',
  ],
};

interface PickUpInstructionsModalProps {
  orderDetails: Order | undefined;
  /**
   * Closing does not change it here, so the parent has to set it to false in its `onClose`.
   */
  show: boolean;
  /**
   * Called by the cross and by the accept button alike; the parent cannot tell which one was
   * pressed.
   */
  onClose: () => void;
}

/** What to do at the restaurant. */
export function PickUpInstructionsModal({ orderDetails, show, onClose }: PickUpInstructionsModalProps) {
  // Only an exact match with the cash id selects the cash wording. An online payment and an
  // unknown method both take the other one.
  const isCash = getPaymentMethodId(orderDetails) === PaymentMethodId.CASH_ID;
  const { icons, question, steps } = isCash ? withCash : withCard;
  return (
    <BottomDialog visible={show} name={t('orderDetails.pickUpFollowTheseInstructions')}>
      <View style={styles.content}>
        <View style={styles.header}>
          <Picture name="order" width={120} />
          <View style={styles.close}>
            <Touchable hitSlop={16} onPress={onClose} aria-label={t('spoken.close')}>
              <Icon name="close" />
            </Touchable>
          </View>
        </View>
        <View style={styles.icons}>
          {icons.map((icon) => (
            <View key={icon} style={styles.disc}>
              <Icon name={icon} size={32} color={$palette.red1} />
            </View>
          ))}
        </View>
        <Text style={styles.question} role="heading" {...recordable}>
          {t(question).toUpperCase()}
        </Text>
        <View style={styles.box}>
          <Text style={styles.boxTitle} {...recordable}>
            {t('orderDetails.pickUpFollowTheseInstructions').toUpperCase()}
          </Text>
          {steps.map((step) => (
            <Text key={step} style={styles.step} {...recordable}>
              {`· ${t(step)}`}
            </Text>
          ))}
        </View>
        <View style={styles.footer}>
          <LongButton centerText={t('common.accept')} onPress={onClose} />
        </View>
      </View>
    </BottomDialog>
  );
}

/**
 * `close` is positioned absolutely in the header's corner, so the picture stays centred as if the
 * cross were not there. The discs are 60 wide and high with a pill radius, which makes them round
 * around icons of 32.
 */
const styles = StyleSheet.create({
  content: { gap: $space.l, padding: $space.edge },
  header: { alignItems: 'center' },
  close: { position: 'absolute', top: 0, right: 0 },
  icons: { flexDirection: 'row', justifyContent: 'center', gap: $space.m },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    height: 60,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  question: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  box: { gap: $space.s, padding: $space.l, borderRadius: $radius.medium, backgroundColor: $palette.gray1 },
  boxTitle: { ...$type.label, fontFamily: 'bold', color: $palette.textBlack },
  step: { ...$type.body, color: $palette.textBlack },
  footer: { paddingTop: $space.l, borderTopWidth: 1, borderTopColor: $palette.gray2 },
});
