/*
 * Tells where and when the order is had, beside a text that opens `ChangeCatalogueAndAddress`. The
 * selected catalogue decides between delivery and pick-up, and the country decides whether a
 * delivery names the store instead of address and time. `useTimeText` makes the time from the
 * store's delivery data or the chosen pick-up time. The address and `forNow` come from the parent,
 * the rest from the shared stores.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { type PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * The children end up inside a `Text` of one line, so they should be plain text.
 */
interface RowProps extends PropsWithChildren {
  icon: IconName;
  label: string;
  /** An address is nothing for the records of how the app is used. */
  isPrivate?: boolean;
}

/**
 * Spreading false adds no props, so a private value goes without `recordable` while its label
 * keeps it.
 */
const Row = ({ icon, label, isPrivate = false, children }: RowProps) => (
  <View style={styles.row}>
    <Icon name={icon} size={20} />
    <Text style={styles.label} {...recordable}>
      {label}
    </Text>
    <Text style={styles.value} numberOfLines={1} {...(!isPrivate && recordable)}>
      {children}
    </Text>
  </View>
);

/** When the customer can eat, as far as it is known. */
function useTimeText(isDelivery: boolean, forNow: boolean): string {
  // Both hooks stand before the first return, since hooks must run in the same order on each
  // render.
  const store = useStoresStore((state) => state.selectedStore);
  const pickupTime = useCheckoutStore((state) => state.selectedPickupTime);
  if (!store) return t('common.immediately');
  if (isDelivery) {
    // The empty object leaves both fields undefined for a store without delivery data, which leads
    // to the vaguer text below.
    const { deliveryTimeValue, deliveryTimeUnit } = store.delivery ?? {};
    // The unit is cut to three letters: 30 and 'minutes' give '30 min'. If one of the two is
    // missing or empty, no half of the pair is shown.
    return deliveryTimeValue && deliveryTimeUnit
      ? `${deliveryTimeValue} ${deliveryTimeUnit.slice(0, 3)}`
      : t('common.asSoonAsPossible');
  }
  // `forNow` wins over a chosen time. The time is shown in the phone's own zone: 12:00 UTC reads
  // 07:00 where clocks are five hours behind.
  return forNow ? t('common.immediately') : dayjs(pickupTime).format('HH:mm');
}

interface HeaderShoppingCartProps {
  /** Where the order goes, or is picked up. */
  address: string;
  /** A pick-up order is wanted as soon as possible. */
  forNow: boolean;
}

/** Where and when the customer gets their order, and the way to change that. */
export function HeaderShoppingCart({ address, forNow }: HeaderShoppingCartProps) {
  const navigation = useNavigation();
  const isLoading = useShoppingCartStore((state) => state.isLoading);
  // A catalogue other than that of `DELIVERY` counts as pick-up here.
  const isDelivery = useCataloguesStore(
    ({ selectedCatalogueId }) => selectedCatalogueId === DELIVERY.catalogueId,
  );
  // While no country is selected this is false, and the rows with address and time are shown.
  const isColombian = useCountriesStore(({ selectedCountry }) => selectedCountry?.code === 'CO');
  const storeName = useStoresStore((state) => state.selectedStore?.storeName);
  const timeText = useTimeText(isDelivery, forNow);

  // A delivery in Colombia has a single row, with the store's name or the text for choosing an
  // address if there is none; a pick-up there has two rows as elsewhere. While the cart is
  // loading, the way to change is disabled and drawn at half strength.
  return (
    <View style={styles.band}>
      <View style={styles.rows}>
        {isDelivery && isColombian ? (
          <Row icon="delivery" label={`${t('common.store')}: `}>
            {storeName || t('common.chooseAddress')}
          </Row>
        ) : (
          <>
            <Row
              icon={isDelivery ? 'delivery' : 'pickup'}
              label={`${t(isDelivery ? 'common.deliveryAt' : 'common.pickupAt')}: `}
              isPrivate
            >
              {address}
            </Row>
            <Row icon="clock" label={t('common.when')}>
              {timeText}
            </Row>
          </>
        )}
      </View>
      <Touchable
        drawnSize={$type.label.lineHeight}
        disabled={isLoading}
        onPress={() => navigation.navigate('ChangeCatalogueAndAddress', { comingFrom: 'ShoppingCart' })}
      >
        <Text style={[styles.change, isLoading && styles.disabled]} {...recordable}>
          {t('common.change')}
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * The rows take the width that the link leaves, and the value takes what its icon and label leave,
 * so a long address is cut short instead of pushing the link aside.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: $palette.gray2,
    backgroundColor: $palette.white,
  },
  rows: { flex: 1, gap: $space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.xs },
  label: { ...$type.small, color: $palette.gray9 },
  value: { ...$type.smallLabel, flex: 1, color: $palette.textBlack },
  change: { ...$type.smallLabel, textDecorationLine: 'underline', color: $palette.red1 },
  disabled: { opacity: 0.5 },
});
