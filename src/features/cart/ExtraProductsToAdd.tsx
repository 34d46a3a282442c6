/*
 * Shows the products recommended for the cart in a row that scrolls sideways, and leads from a tap
 * to the product's page. The recommendations of all entries in the answer are joined into one
 * list; this list, a feature flag and the state of the request decide whether the band is drawn.
 * While a request runs, a placeholder built from the same card styles stands in for the list. A
 * tap is logged in two ways before the navigation begins.
 */
import { type BaseProduct } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, Text, View } from 'react-native';

import { logSelectCrossSellProduct, logSelectSuggestion } from '@/analytics';
import { Icon } from '@/components/global/Icon';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { Touchable } from '@/components/global/Touchable';
import { CONSTANTS } from '@/config/constants';
import { ProductThumbnail } from '@/features/catalogue/productCard/ProductThumbnail';
import { recordable } from '@/platform/usageMarks';
import { useFetchRecommendedProductsByCart } from '@/services/products/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getMainImage } from '@/utils/images';
import { currencyFormatUtility } from '@/utils/money';

/**
 * The log and the product page get the same value, so that both name one origin.
 */
const suggestionSource = 'cross_sell_recommendation';
/**
 * Shared by the thumbnail and its placeholder, so that the cards keep their measure when the
 * products arrive.
 */
const pictureSide = 64;

/**
 * The whole card takes the tap; the plus has no handler of its own and does the same as the name
 * or the picture. The product must have a `NORMAL` price, which is read without a check.
 */
const ExtraProductToAdd = ({ product, onPress }: { product: BaseProduct; onPress: () => void }) => (
  <Touchable style={styles.card} feedback="shrink" onPress={onPress}>
    <ProductThumbnail image={getMainImage(product.images, 'product')} side={pictureSide} copySide={208} />
    <View style={styles.texts}>
      <Text style={styles.name} numberOfLines={2} {...recordable}>
        {product.name}
      </Text>
      <Text style={styles.price} {...recordable}>
        {currencyFormatUtility({ number: product.prices.NORMAL.netPrice })}
      </Text>
    </View>
    <View style={styles.add}>
      <Icon name="plus" size={18} color={$palette.white} />
    </View>
  </Touchable>
);

/**
 * Three cards of 264 take 792 and the gaps between them, more than the usual width of a phone held
 * upright; the band cuts off what sticks out.
 */
const ExtraProductsToAddPlaceholder = () => (
  <Placeholder style={styles.products}>
    {[0, 1, 2].map((card) => (
      <View key={card} style={styles.card}>
        <PlaceholderBlock width={pictureSide} height={pictureSide} />
        <View style={[styles.texts, styles.lines]}>
          <PlaceholderBlock height={14} />
          <PlaceholderBlock width="50%" height={14} />
        </View>
        <PlaceholderBlock width={32} height={32} radius={$radius.pill} />
      </View>
    ))}
  </Placeholder>
);

/** What goes well with the cart. A tap leads to the product; it is added from there. */
export function ExtraProductsToAdd() {
  const navigation = useNavigation();
  // Only the name is selected, so other changes in that store don't render the band again.
  const workflow = useCataloguesStore((state) => state.selectedCatalogue.name);
  const parameters = useAppParametersStore((state) => state.appParameters);
  const { data = [], isFetching } = useFetchRecommendedProductsByCart();
  // Two entries with two and three recommendations give one row of five, repeats included.
  const products = data.flatMap(({ recommendations }) => recommendations);
  // Without the flag not even the placeholder shows. An empty list hides the band only once no
  // request is running, so it can appear with the placeholder and go again when the answer turns
  // out empty. The hooks stand above this return, as they must run on each render.
  if (!parameters?.featureFlags?.withCrossSell || (products.length === 0 && !isFetching)) return null;

  const goToProductDetail = (product: BaseProduct) => {
    // The second log and the route get just these fields, not the whole product.
    const { productId, name } = product;
    const category = CONSTANTS.CROSS_SELL_PRODUCT_CATEGORY;
    logSelectCrossSellProduct(product, workflow);
    logSelectSuggestion({ product: { productId, name }, workflow, suggestionSource, category });
    navigation.navigate('ProductDetail', { productId, name, suggestionSource });
  };

  // `isFetching` is true for a repeated request too, not just the first, so cards already on the
  // screen give way to the placeholder then.
  return (
    <View style={styles.band}>
      <Text style={styles.title} role="heading" {...recordable}>
        {parameters.crossSellTitle?.toUpperCase()}
      </Text>
      {isFetching ? (
        <ExtraProductsToAddPlaceholder />
      ) : (
        <FlatList
          horizontal
          data={products}
          // Two lines of a cart may call for the same product.
          keyExtractor={({ productId }, index) => `${index}-${productId}`}
          renderItem={({ item }) => (
            <ExtraProductToAdd product={item} onPress={() => goToProductDetail(item)} />
          )}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.products}
        />
      )}
    </View>
  );
}

/**
 * The placeholder uses `products`, `card` and `texts` as well, so a change to their sizes moves
 * both states alike.
 */
const styles = StyleSheet.create({
  band: { gap: $space.m, paddingVertical: $space.l, overflow: 'hidden', backgroundColor: $palette.black2 },
  title: { ...$type.subheading, paddingHorizontal: $space.edge, color: $palette.white },
  products: { flexDirection: 'row', gap: $space.m, paddingHorizontal: $space.edge },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    width: 264,
    padding: $space.m,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
  },
  texts: { flex: 1 },
  lines: { gap: $space.s },
  name: { ...$type.smallLabel, color: $palette.textBlack },
  price: { ...$type.small, color: $palette.gray9 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: $radius.pill,
    backgroundColor: $palette.red1,
  },
});
