/*
 * Draws the bar at the top of an order's detail: up to two one-line texts in capitals between an
 * empty side and a close button. `isDelivery` picks one of two style sheets, so the markup is
 * shared and only arrangement, fonts and colours differ. The component keeps no state, and a press
 * on the cross is handed straight to `onClose`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface OrderDetailHeaderProps {
  /** The address stands below its introduction, a restaurant beside it. */
  isDelivery: boolean;
  /**
   * When it is missing, its text element is still rendered, only empty.
   */
  firstText?: string;
  /**
   * When it is missing or empty, no element is rendered, so a pick-up keeps no gap for it.
   */
  secondText?: string;
  onClose: () => void;
}

/** Says where an order goes, or where it is collected. */
export function OrderDetailHeader({ isDelivery, firstText, secondText, onClose }: OrderDetailHeaderProps) {
  // The markup reads `texts`, `first` and `second` from either sheet, so both must keep these
  // keys.
  const styles = isDelivery ? deliveryStyles : pickupStyles;
  return (
    <SafeAreaView edges={['top']} style={common.header}>
      <View style={common.row}>
        <View style={common.side} />
        <View style={styles.texts} role="heading">
          <Text style={styles.first} numberOfLines={1}>
            {firstText?.toUpperCase()}
          </Text>
          {secondText ? (
            <Text style={styles.second} numberOfLines={1}>
              {secondText.toUpperCase()}
            </Text>
          ) : null}
        </View>
        <View style={common.side}>
          <Touchable drawnSize={24} onPress={onClose} aria-label={t('spoken.close')}>
            <Icon name="close" />
          </Touchable>
        </View>
      </View>
    </SafeAreaView>
  );
}

/**
 * Two sides of 10% around texts of 80% keep the texts centred, though only the right side has a
 * button.
 */
const common = StyleSheet.create({
  header: { backgroundColor: $palette.white },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 72, paddingHorizontal: $space.s },
  side: { width: '10%', alignItems: 'center' },
});

const deliveryStyles = StyleSheet.create({
  texts: { width: '80%', alignItems: 'center' },
  first: { ...$type.label, fontFamily: 'bold', color: $palette.textBlack },
  second: { ...$type.subheading, color: $palette.red1 },
});

/**
 * `flexShrink` lets a long second text give way and be cut to its one line, while the first keeps
 * its width.
 */
const pickupStyles = StyleSheet.create({
  texts: { flexDirection: 'row', justifyContent: 'center', gap: $space.s, width: '80%' },
  first: { ...$type.subheading, color: $palette.red1 },
  second: { ...$type.subheading, flexShrink: 1, color: $palette.textBlack },
});
