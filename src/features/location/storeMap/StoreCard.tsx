/*
 * Draws one restaurant as a card with two separate targets. The larger part hands the restaurant
 * to the parent, which decides what choosing means. The other opens PickupStore, where the
 * customer can read about the restaurant and choose it as well, in which case that screen writes
 * the selection itself and the parent's callback isn't called.
 */
import { type Store } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { $radius, $shadow, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { getDistance } from '../stores/distance';
import { getOpenState, OpenState } from '../stores/OpenState';

export interface StoreCardProps {
  store: Store;
  customStyle?: StyleProp<ViewStyle>;
  onPressStoreCarouselItem: (store: Store) => void;
}

/** A restaurant to choose, with a way to look at it first. */
export function StoreCard({ store, customStyle, onPressStoreCarouselItem }: StoreCardProps) {
  const { navigate } = useNavigation();
  // The opening hours belong to a catalogue, so the state on the card follows the selected one.
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const { storeName, distance, address, isOpen, services, schedules, timezone } = store;
  const nearYou = t('stores.nearYou', getDistance(distance));
  // Worked out once for both the visible line and the label, so that screen readers hear the same
  // state that is shown.
  const openState = getOpenState(store, catalogueId);

  // PickupStore draws from these parameters alone. The single fields are what it shows, and store
  // is the whole object that it selects, without which its button would be disabled.
  const openDetails = () =>
    navigate('PickupStore', {
      storeName,
      distance,
      address,
      isOpen,
      services,
      store,
      selectedCatalogueId: catalogueId,
      schedules,
      timezone,
    });
  // The two targets are siblings, not nested, so a press on the details doesn't choose the
  // restaurant too. Each label contains the name, because "details" alone would sound the same on
  // every card.
  return (
    <View style={[styles.card, customStyle]}>
      <View style={styles.mark}>
        <Icon name="store" size={16} />
      </View>
      <Touchable
        style={styles.body}
        onPress={() => onPressStoreCarouselItem(store)}
        aria-label={`${storeName}, ${nearYou} - ${address}, ${openState}`}
      >
        <Text style={styles.name} numberOfLines={1}>
          {storeName}
        </Text>
        <Text style={styles.place} numberOfLines={1}>
          {nearYou} - <Text style={styles.address}>{address}</Text>
        </Text>
        <OpenState isOpen={isOpen} text={openState} />
      </Touchable>
      <Touchable
        style={styles.details}
        onPress={openDetails}
        aria-label={`${t('common.details')}, ${storeName}`}
      >
        <Text style={styles.detailsText}>{t('common.details')}</Text>
        <Icon name="right" size={16} color={$palette.red1} />
      </Touchable>
    </View>
  );
}

/**
 * The body takes the width that the mark and the details leave, and its name and address are cut
 * after one line, which keeps cards equally high whatever the length of their texts.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: $space.s,
    padding: $space.m,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
    ...$shadow.floating,
  },
  mark: { paddingTop: 3 },
  body: { flex: 1, gap: $space.xs },
  name: { ...$type.label, color: $palette.textBlack },
  place: { ...$type.small, color: $palette.textBlack },
  address: { color: $palette.gray4 },
  details: { flexDirection: 'row', alignItems: 'center', minHeight: $touchSize },
  detailsText: { ...$type.smallLabel, color: $palette.red1 },
});
