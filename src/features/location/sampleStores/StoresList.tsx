/*
 * Shows a heading, a list of sample stores and a row that leads to the store map. The stores come
 * from a module that is loaded after mounting, and only in developers' builds; until it is there,
 * placeholders fill the list, and in other builds they stay. StoresList can stand inside another
 * page, while StoresListScreen puts it into the screen template.
 */
import { type Store } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * The distance is printed as it comes, without rounding: 3 gives "3 km - " before the address.
 * That line is cut at the row's end, so the city and the country are the first to go.
 */
const StoreItem = ({ store }: { store: Store }) => (
  <View style={styles.row}>
    <Icon name="store" />
    <View style={styles.texts}>
      <Text style={styles.name}>{store.storeName}</Text>
      <Text style={styles.place} numberOfLines={1}>
        {`${store.distance} km - ${store.address}, ${store.city.name}, ${store.country.name}`}
      </Text>
    </View>
  </View>
);

/**
 * Uses the row and text styles of a real store, so the list keeps its shape when the stores
 * replace it.
 */
const StoreItemPlaceholder = () => (
  <Placeholder style={styles.row}>
    <View style={styles.placeholderMark}>
      <PlaceholderBlock width={32} height={32} radius={12} />
    </View>
    <View style={styles.texts}>
      <PlaceholderBlock width="80%" height={20} radius={16} />
      <PlaceholderBlock height={12} radius={16} />
    </View>
  </Placeholder>
);

/**
 * Undefined means not loaded, which the list shows as placeholders; an empty array would show no
 * rows at all.
 */
function useSampleStores(): Store[] | undefined {
  const [stores, setStores] = useState<Store[]>();
  useEffect(() => {
    // The import stands inside the condition, so the sample builders aren't loaded elsewhere. A
    // module is evaluated once, so mounting again brings the same stores.
    if (__DEV__) void import('./mocks').then(({ storesMocked }) => setStores(storesMocked));
  }, []);
  return stores;
}

/** What a choice among nearby restaurants looks like, with sample ones. Only developers' builds have them. */
export function StoresList() {
  const { navigate } = useNavigation();
  const stores = useSampleStores();
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <Icon name="direction" color={$palette.red1} />
        <Text style={styles.nearest} {...recordable}>
          {t('stores.selectNearbyStore')}
        </Text>
      </View>
      {stores
        ? stores.map((store) => <StoreItem key={store.storeId} store={store} />)
        : [0, 1, 2, 3].map((index) => <StoreItemPlaceholder key={index} />)}
      <Touchable style={styles.row} onPress={() => navigate('ChooseStoreMap')}>
        <Icon name="map" />
        <Text style={styles.name}>{t('stores.searchInMap')}</Text>
      </Touchable>
    </View>
  );
}

export const StoresListScreen = () => (
  <ScreenTemplate>
    <StoresList />
  </ScreenTemplate>
);

/**
 * The row style is shared by the heading, the stores, their placeholders and the link to the map,
 * so a change to it moves all four.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: $space.xl, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  nearest: { ...$type.label, color: $palette.red1 },
  texts: { flex: 1, gap: $space.xs },
  name: { ...$type.label, color: $palette.textBlack },
  place: { ...$type.body, color: $palette.gray4 },
  placeholderMark: { width: 44 },
});
