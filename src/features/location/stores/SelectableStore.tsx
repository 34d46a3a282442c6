/*
 * Draws one restaurant as a pressable row and records it as the selected one when pressed.
 * Selection lives in the shared stores state, so rows in different lists agree without passing it
 * around. Distance, address and opening state are worked out once per render and serve both the
 * visible texts and the spoken label.
 */
import { type Store } from '@crunvo/records';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { RowRadio } from '@/components/global/RadioButton';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { getDistance } from './distance';
import { getOpenState, OpenState } from './OpenState';

export interface SelectableStoreProps {
  store: Store;
  /**
   * Decides the role, too: a radio that reports whether it is checked, for use inside a
   * radiogroup, or else a plain button with a store icon, aligned to the top.
   */
  withRadioButton: boolean;
  customContainerStyles?: StyleProp<ViewStyle>;
  /** Called once the restaurant is selected. */
  onPress?: (store: Store) => void;
}

/** A restaurant to choose: how far it is, and until when it cooks. */
export function SelectableStore({
  store,
  withRadioButton,
  customContainerStyles,
  onPress,
}: SelectableStoreProps) {
  // The selector returns a boolean, so this subscription redraws the row only when its own
  // selection flips, not at every change of the store.
  const isSelected = useStoresStore((state) => state.selectedStore?.storeId === store.storeId);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const openState = getOpenState(store, catalogueId);
  // A distance of 0.35 goes into the translation as 350 and m, one of 2.4 as 2.4 and km.
  const place = `${t('stores.nearYou', getDistance(store.distance))} - ${store.address}`;
  return (
    <Touchable
      role={withRadioButton ? 'radio' : 'button'}
      aria-checked={withRadioButton ? isSelected : undefined}
      aria-label={`${store.storeName}, ${place}, ${openState}`}
      style={[styles.row, !withRadioButton && styles.top, customContainerStyles]}
      onPress={() => {
        // The selection is written before the callback runs, so a callback that reads the state
        // finds the new restaurant there.
        useStoresStore.getState().setSelectedStore(store);
        onPress?.(store);
      }}
    >
      {withRadioButton ? <RowRadio isSelected={isSelected} /> : <Icon name="store" />}
      <View style={styles.texts}>
        <Text style={styles.name} {...recordable}>
          {store.storeName}
        </Text>
        <Text style={styles.place} numberOfLines={1}>
          {place}
        </Text>
        <OpenState isOpen={store.isOpen} text={openState} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m, minHeight: $touchSize },
  top: { alignItems: 'flex-start' },
  texts: { flex: 1, gap: $space.xs },
  name: { ...$type.label, color: $palette.textBlack },
  place: { ...$type.small, color: $palette.gray4 },
});
