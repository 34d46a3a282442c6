import { type Store } from '@crunvo/records';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { RowRadio } from '@/components/global/RadioButton';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getNextTimeUtility } from '@/utils/storeHours';

import { getDistance } from './distance';

function useOpenState({ isOpen, schedules, timezone }: Store): string {
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const time = getNextTimeUtility(schedules, catalogueId, !isOpen, timezone);
  const label = t(isOpen ? 'stores.openWillCloseAt' : 'stores.closedWillOpenAt');
  return time ? `${label} ${time}` : label;
}

export interface SelectableStoreProps {
  store: Store;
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
  const isSelected = useStoresStore((state) => state.selectedStore?.storeId === store.storeId);
  const openState = useOpenState(store);
  const place = `${t('stores.nearYou', getDistance(store.distance))} - ${store.address}`;
  return (
    <Touchable
      role={withRadioButton ? 'radio' : 'button'}
      aria-checked={withRadioButton ? isSelected : undefined}
      aria-label={`${store.storeName}, ${place}, ${openState}`}
      style={[styles.row, !withRadioButton && styles.top, customContainerStyles]}
      onPress={() => {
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
        <View style={styles.openState}>
          <View style={[styles.dot, store.isOpen && styles.open]} />
          <Text style={styles.openStateText} {...recordable}>
            {openState}
          </Text>
        </View>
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
  openState: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: $space.s,
    paddingVertical: $space.xs,
    paddingHorizontal: $space.s,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: $palette.red1 },
  open: { backgroundColor: $palette.green },
  openStateText: { ...$type.captionLabel, color: $palette.textBlack },
});
