/*
 * Draws one line of text for a header: the chosen restaurant for a pick-up, otherwise the chosen
 * address. A hook gathers the choice from five stores and boils it down to a prefix, a text and a
 * pick-up flag, and the component only lays these out. Nothing is written back to the stores, so
 * the choice itself is made elsewhere.
 */
import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';

import { PICK_UP } from '@/config/services';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getShippingAddressNicknameUtility } from '@/utils/customers';
import { getLocationText } from '@/utils/location';

import { Icon } from '../Icon';

/** Where the food comes from, or goes to, as the customer has chosen it. */
function useChosenPlace(): { prefix?: string; text: string; isPickUp: boolean } {
  // All six values are read before the branch, as hooks must run in the same order at every
  // render, though a pick-up needs no address and a delivery no restaurant.
  const catalogue = useCataloguesStore((state) => state.selectedCatalogue);
  const store = useStoresStore((state) => state.selectedStore);
  const schedule = useCheckoutStore((state) => state.selectedSchedule);
  const pickupTime = useCheckoutStore((state) => state.selectedPickupTime);
  const address = useShippingAddressStore((state) => state.selectedShippingAddress);
  const location = useGeoStore((state) => state.selectedLocation);

  if (catalogue?.catalogueId === PICK_UP.catalogueId) {
    // The time shows only if one is picked and the order isn't for now: 18:30 with `forNow` off
    // gives "18:30", while `forNow` on hides a time that is still kept.
    return {
      prefix: schedule.forNow || !pickupTime ? t('common.now') : dayjs(pickupTime).format('HH:mm'),
      text: store?.storeName || t('common.pickup'),
      isPickUp: true,
    };
  }
  // Prefix and text come from two stores, so one can be there without the other. Without an
  // address the line has no prefix and no dash; without a location the text is empty.
  return {
    prefix: address && getShippingAddressNicknameUtility(address.nickname),
    text: location ? getLocationText(location) : '',
    isPickUp: false,
  };
}

/**
 * `canChange` only adds the arrow: the press belongs to whatever surrounds this line. An address
 * goes without the `recordable` props, as spreading `false` adds nothing.
 */
export function LocationLine({ color, canChange }: { color: string; canChange: boolean }) {
  const { prefix, text, isPickUp } = useChosenPlace();
  return (
    <View style={styles.line}>
      {prefix ? (
        <>
          <View style={styles.whole}>
            <Icon name={isPickUp ? 'clock' : 'pin'} size={14} color={color} />
          </View>
          <Text style={[styles.prefix, { color }]} numberOfLines={1}>
            {prefix}
          </Text>
          <Text style={[styles.text, styles.whole, { color }]}> - </Text>
        </>
      ) : null}
      <Text style={[styles.text, styles.place, { color }]} numberOfLines={1} {...(isPickUp && recordable)}>
        {text}
      </Text>
      {canChange && (
        <View style={styles.indicator}>
          <Icon name="down" size={16} color={color} />
        </View>
      )}
    </View>
  );
}

/**
 * Only `place` gives way when room is short, so the restaurant or address is cut before the
 * prefix, which is held to 60% of the line. The arrow hangs outside the line and doesn't move the
 * centred text.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', maxWidth: '75%' },
  whole: { flexShrink: 0 },
  prefix: { ...$type.captionLabel, flexShrink: 0, maxWidth: '60%', marginLeft: $space.xs },
  text: { ...$type.caption, textAlign: 'center', color: $palette.textBlack },
  place: { flexShrink: 1 },
  indicator: { position: 'absolute', right: -22, top: 0, bottom: 0, justifyContent: 'center' },
});
