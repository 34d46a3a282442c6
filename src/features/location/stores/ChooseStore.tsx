import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { CustomIcon } from '@/components/global/CustomIcon';
import { Picture } from '@/components/global/Picture';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useFetchNearbyStores } from '@/services/stores/hooks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { SelectableStore } from './SelectableStore';
import { useShownStores } from './useShownStores';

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

function NoStores({ onRetry }: { onRetry: () => void }) {
  const navigation = useNavigation();
  return (
    <View style={styles.empty}>
      <CustomIcon icon={<Picture name="emptyMap" width={150} />} />
      <Text style={styles.emptyTitle} role="heading" {...recordable}>
        {t('stores.noStoresAvailable').toUpperCase()}
      </Text>
      <Text style={styles.emptyText} {...recordable}>
        {t('stores.noStoresAvailableDescription')}
      </Text>
      <Button
        viewStyle={[styles.button, styles.dark]}
        // This screen is open already, and turns into the choice of an address.
        onPress={() => navigation.navigate('ChangeCatalogueAndAddress', { comingFrom: 'Home' })}
      >
        {t('stores.changeLocation')}
      </Button>
      <Button viewStyle={[styles.button, styles.outlined]} textStyle={styles.outlinedText} onPress={onRetry}>
        {t('common.tryAgain')}
      </Button>
    </View>
  );
}

/** The restaurants where an order can be picked up. */
export function ChooseStore() {
  const navigation = useNavigation();
  const { data, isPending, fetchStatus, refetch } = useFetchNearbyStores();
  const { stores, keepList } = useShownStores(data);

  const isIdle = isPending && fetchStatus === 'idle';
  if (isIdle || fetchStatus === 'fetching') return <ChooseStorePlaceholder />;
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
  empty: { alignItems: 'center', gap: $space.m },
  emptyTitle: { ...$type.title, maxWidth: 264, textAlign: 'center', color: $palette.textBlack },
  emptyText: {
    ...$type.body,
    maxWidth: 300,
    marginBottom: $space.m,
    textAlign: 'center',
    color: $palette.gray4,
  },
  button: { width: '100%', minHeight: 54, borderRadius: $radius.pill },
  dark: { backgroundColor: $palette.black2 },
  outlined: { borderWidth: 1, borderColor: $palette.gray5, backgroundColor: $palette.white },
  outlinedText: { color: $palette.textBlack },
});
