/*
 * Draws a band over the menu or a product while the selected store is closed, and nothing while it
 * is open or no store is chosen. The stores' state decides whether the band shows, and the
 * selected catalogue takes part in working out the next opening.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getNextTimeUtility } from '@/utils/storeHours';

/** Tells that the chosen restaurant takes no orders now, and when it does again. */
export function ClosedStore() {
  const store = useStoresStore((state) => state.selectedStore);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  if (!store || store.isOpen) return null;

  // Without schedules this stays undefined and the band shows its title alone. The catalogue goes
  // into the search, so changing the service works the hour out anew.
  const nextOpening =
    store.schedules && getNextTimeUtility(store.schedules, catalogueId, true, store.timezone);
  return (
    <View style={styles.band} role="status">
      <View style={styles.state}>
        <Icon name="store" size={20} color={$palette.white} />
        <Text style={styles.text} {...recordable}>
          {t('common.closedStoreTitle')}
        </Text>
      </View>
      {nextOpening && (
        <Text style={styles.text} {...recordable}>
          {t('common.openTo') + nextOpening}
        </Text>
      )}
    </View>
  );
}

/**
 * With both texts present, space-between pushes the state to the left edge and the next opening to
 * the right.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: $space.m,
    paddingVertical: $space.s,
    paddingHorizontal: $space.l,
    backgroundColor: $palette.red1,
  },
  state: { flexDirection: 'row', alignItems: 'center', gap: $space.s },
  text: { ...$type.smallLabel, color: $palette.white },
});
