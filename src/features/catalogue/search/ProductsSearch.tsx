/*
 * Looks up products of the selected restaurant by a text and lists them as cards. ProductsSearch
 * keeps the text last sent, and Results isn't mounted before there is one. Results joins it with
 * the selected vendor, store and catalogue into one question, then shows a missing restaurant, a
 * failure, an empty result or the list. An empty text is a question as well: its answer is titled
 * as the most wanted products.
 */
import { type BaseProduct, type Category, type CategoryWithProducts } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';

import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { NoStores } from '@/features/location/stores/NoStores';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useFetchProducts } from '@/services/products/hooks';
import { useMissingStore } from '@/services/stores/hooks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getFailureText } from '@/utils/failures';

import { ProductCard } from '../productCard/ProductCard';
import { pictureSize } from '../productCard/sizes';
import { getVisibleProducts } from '../productCard/visibility';
import { ProductSearch } from './ProductSearch';

/**
 * Flattening the categories would lose where a product was listed, and the card needs that for its
 * analytics and for the product's screen.
 */
interface Row {
  category: Category;
  product: BaseProduct;
}

/** What was found, one product after the other. */
const getProductListHelper = (categories: CategoryWithProducts[], isStoreOpen?: boolean): Row[] =>
  categories.flatMap((category) =>
    getVisibleProducts(category.products, isStoreOpen).map((product) => ({ category, product })),
  );

/**
 * Borrows the picture size and corner radius of the search card, so that little changes when the
 * real rows come.
 */
const ProductsSearchPlaceholder = () => (
  <Placeholder style={styles.placeholder}>
    {[0, 1, 2].map((row) => (
      <View key={row} style={styles.row}>
        <PlaceholderBlock width={pictureSize.search} height={pictureSize.search} radius={$radius.medium} />
        <View style={styles.lines}>
          <PlaceholderBlock width={100} height={16} />
          <PlaceholderBlock width={200} height={16} />
        </View>
      </View>
    ))}
  </Placeholder>
);

const Title = ({ query }: { query: string }) => (
  <Text style={styles.title} role="heading" {...recordable}>
    {t(query ? 'common.results' : 'common.mostWanted').toUpperCase()}
  </Text>
);

function Results({ query }: { query: string }) {
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const store = useStoresStore((state) => state.selectedStore);
  const { isStoreMissing, searchAgain } = useMissingStore();
  const question = { vendorId, storeId: store?.storeId, catalogueId, query };
  const { data, error, refetch } = useFetchProducts(question, true, false);
  // Undefined until the first answer, which is not the same as an empty list: the first shows the
  // placeholders, the second means that the search is over.
  const categories = data?.pages.flatMap((page) => page.data);

  // Comes before the other cases, so that a missing restaurant is named as such and not as a
  // failed search. While it isn't yet known to be missing, the placeholders stay.
  if (!store && isStoreMissing)
    return (
      <ScrollView contentContainerStyle={styles.noStores}>
        <NoStores onRetry={searchAgain} />
      </ScrollView>
    );
  // Only a failure with nothing to show takes over the page. Once there are results, a later error
  // leaves them standing.
  if (!categories && error)
    return (
      <MessagePage
        picture={<Picture name="spilledDrink" width={200} />}
        title={getFailureText(error)}
        actions={[{ text: t('common.tryAgain'), onPress: () => void refetch(), look: 'dark' }]}
      />
    );
  // Meant for a typed text: an empty one never leads to this page, which quotes the query in its
  // title.
  if (query && categories && !categories.length)
    return (
      <MessagePage
        picture={<Picture name="nothingFound" width={200} />}
        title={`${t('products.emptyProductsSearchTitle').toUpperCase()} "${query}"`}
        description={t('products.emptyProductsSearchDescription')}
      />
    );
  // The list is also there while loading, with no rows, so the title already stands above the
  // placeholders in the footer. Keys are positions, because a product listed under two categories
  // would bring its id twice. A tap on a card counts even while the keyboard is open.
  return (
    <FlashList
      data={getProductListHelper(categories ?? [], store?.isOpen)}
      keyExtractor={(_row, index) => String(index)}
      renderItem={({ item }) => <ProductCard {...item} look="search" />}
      ListHeaderComponent={<Title query={query} />}
      ListFooterComponent={categories ? null : ProductsSearchPlaceholder}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
}

/** Finds products of the restaurant by a text. */
export function ProductsSearch() {
  const navigation = useNavigation();
  // Undefined means that nothing was searched yet, and an empty string that the customer searched
  // without a text. Testing for truth instead would keep the most wanted from being shown.
  const [query, setQuery] = useState<string>();
  const search = (text: string) => {
    // The keyboard would otherwise cover part of the results.
    Keyboard.dismiss();
    setQuery(text);
  };
  return (
    <View style={styles.screen}>
      <ProductSearch onPressSearch={search} onPressCancel={navigation.goBack} />
      {query !== undefined && <Results query={query} />}
    </View>
  );
}

/**
 * flexGrow centres a short message, yet still lets a tall one scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  noStores: { flexGrow: 1, justifyContent: 'center', padding: $space.xl },
  list: { paddingHorizontal: $space.l, paddingBottom: $space.xl },
  title: { ...$type.title, paddingVertical: $space.m, color: $palette.textBlack },
  placeholder: { gap: $space.xl, paddingVertical: $space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  lines: { gap: $space.s },
});
