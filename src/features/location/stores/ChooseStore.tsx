/*
 * Lets the customer pick a restaurant from a short list, or go on to the map for more. The nearby
 * restaurants come from a query, and useShownStores narrows them to the rows on screen, adding the
 * selected one if needed. Each row writes its choice to the shared stores state itself, so this
 * component passes no selection down.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useFetchNearbyStores } from '@/services/stores/hooks';
import { isBeingLocated, useGeoStore } from '@/stores/useGeoStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { NoStores } from './NoStores';
import { SelectableStore } from './SelectableStore';
import { useShownStores } from './useShownStores';

/**
 * Three rows, as many as useShownStores takes from the nearby list.
 */
export const ChooseStorePlaceholder = () => (
  <Placeholder style={styles.list}>
    {[0, 1, 2].map((index) => (
      <View key={index} style={styles.placeholder}>
        <PlaceholderBlock width={24} height={24} radius={12} />
        <View style={styles.placeholderTexts}>
          <PlaceholderBlock width={104} height={24} />
          <PlaceholderBlock width={227} height={12} />
        </View>
      </View>
    ))}
  </Placeholder>
);

/** The restaurants where an order can be picked up. */
export function ChooseStore() {
  const navigation = useNavigation();
  const { data, isFetching, refetch } = useFetchNearbyStores();
  const isLocating = useGeoStore(isBeingLocated);
  // keepList freezes the rows at a press. With X selected and A, B, C nearby, the rows are X, A,
  // B, C; without the freeze, choosing A would drop X and shift the others up.
  const { stores, keepList } = useShownStores(data);

  // Rows that are already there survive a refetch, as fetching counts only while the list is
  // empty. This check has to precede the next one, or NoStores would show before the first answer
  // is in.
  if (isLocating || (isFetching && !stores.length)) return <ChooseStorePlaceholder />;
  if (!stores.length) return <NoStores onRetry={() => void refetch()} />;
  return (
    <View style={styles.section}>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('common.pickupAt').toUpperCase()}
      </Text>
      <View style={styles.list} role="radiogroup" aria-label={t('common.pickupAt')}>
        {stores.map((store) => (
          <SelectableStore key={store.storeId} store={store} withRadioButton onPress={keepList} />
        ))}
      </View>
      <Button
        viewStyle={[styles.button, styles.outlined]}
        textStyle={styles.outlinedText}
        onPress={() => navigation.navigate('ChooseStoreMap')}
      >
        {t('stores.showMoreStores')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: $space.xl },
  title: { ...$type.subheading, color: $palette.textBlack },
  list: { gap: $space.xl },
  placeholder: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  placeholderTexts: { flex: 1, gap: $space.s },
  button: { width: '100%', minHeight: 54, borderRadius: $radius.pill },
  outlined: { borderWidth: 1, borderColor: $palette.gray5, backgroundColor: $palette.white },
  outlinedText: { color: $palette.textBlack },
});
