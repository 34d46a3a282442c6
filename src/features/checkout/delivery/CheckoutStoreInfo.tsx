/*
 * Heads the checkout with the name of the selected store.
 */
import { StyleSheet, Text, View } from 'react-native';

import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** Who is going to prepare the order. */
export function CheckoutStoreInfo() {
  // Undefined while no store is selected, and then the first line stands alone.
  const storeName = useStoresStore((state) => state.selectedStore?.storeName);
  // The name has a `Text` of its own, so it starts on a new line, and both lines share one style
  // to read as a single title.
  return (
    <View style={styles.block} role="heading">
      <Text style={styles.title} {...recordable}>
        {t('common.yourOrderAt').toUpperCase()}
      </Text>
      {storeName && (
        <Text style={styles.title} {...recordable}>
          {storeName.toUpperCase()}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingBottom: $space.l, paddingHorizontal: $space.edge, backgroundColor: $palette.white },
  title: { ...$type.title, color: $palette.textBlack },
});
