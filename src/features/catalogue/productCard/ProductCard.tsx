/*
 * Draws one product of a list in one of three looks and opens its own screen on a press. Two looks
 * stack the picture, texts and price; the search look sets them side by side in a row. What
 * matters only for the press, such as the catalogue's name and the suggested products, is read
 * from the stores at that moment and not while drawing.
 */
import { type BaseProduct, type Category } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { logBrazeProductSelectUtility, logSelectProductUtility } from '@/analytics';
import { ListImage } from '@/components/global/CustomImage/ListImage';
import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getMainImage } from '@/utils/images';

import { DiscountBadge } from './DiscountBadge';
import { ProductPrices } from './ProductPrices';
import { cardHeight, pictureSize } from './sizes';

export interface ProductCardProps {
  product: BaseProduct;
  /** Under which it is listed. */
  category: Category;
  /**
   * Also the key into both style tables below, so a new look needs an entry in each, and in
   * pictureSize and cardHeight.
   */
  look: 'horizontal' | 'grid' | 'search';
}

/** What else the product's own screen suggests. */
const getUpSellProducts = ({ upSelling = [] }: BaseProduct): BaseProduct[] =>
  useAppParametersStore.getState().appParameters?.featureFlags?.withUpSell ? upSelling : [];

/** One product in a list. It subscribes to nothing: a menu draws hundreds of them. */
export function ProductCard({ product, category, look }: ProductCardProps) {
  const navigation = useNavigation();
  const isRow = look === 'search';

  const open = () => {
    // Read with getState at the press. A hook here would redraw each card of the list whenever the
    // catalogue changes.
    const workflow = useCataloguesStore.getState().selectedCatalogue.name;
    logSelectProductUtility(product, workflow, category);
    logBrazeProductSelectUtility(product, workflow, category);
    // The suggestions are an empty list when the flag is off, the app's parameters haven't come
    // yet or the product has none.
    navigation.navigate('ProductDetail', {
      productId: product.productId,
      name: product.name,
      category,
      upSellProducts: getUpSellProducts(product),
    });
  };

  return (
    <Touchable style={styles[look]} onPress={open}>
      <ListImage
        image={getMainImage(product.images, 'product')}
        size={isRow ? 72 : 400}
        radius={isRow ? $radius.medium : $radius.large}
        style={pictures[look]}
        placeHolderElement={<Icon name="burger" size={isRow ? 40 : 88} color={$palette.gray3} />}
      >
        <DiscountBadge prices={product.prices} isSmall={isRow} />
      </ListImage>
      <View style={isRow ? styles.textsBeside : styles.textsBelow}>
        <Text style={styles.name} numberOfLines={2} {...recordable}>
          {product.name}
        </Text>
        <Text style={styles.description} numberOfLines={2} {...recordable}>
          {product.description}
        </Text>
        {!isRow && <ProductPrices prices={product.prices} />}
      </View>
      {isRow && <ProductPrices prices={product.prices} orientation="column" />}
    </Touchable>
  );
}

/**
 * Has the same keys as the styles below: this table sizes the picture, that one the whole card.
 */
const pictures = StyleSheet.create({
  horizontal: { width: pictureSize.horizontal, height: pictureSize.horizontal },
  grid: { width: '100%', height: pictureSize.grid },
  search: { width: pictureSize.search, height: pictureSize.search },
});

/**
 * The heights are fixed and reckon with two lines of name and two of description, which is why
 * both texts are cut at two. A third line would run out of the card.
 */
const styles = StyleSheet.create({
  horizontal: { width: pictureSize.horizontal, height: cardHeight.horizontal },
  grid: { height: cardHeight.grid },
  search: { flexDirection: 'row', alignItems: 'center', gap: $space.m, height: cardHeight.search },
  textsBelow: { gap: $space.xs, paddingTop: $space.s },
  textsBeside: { flex: 1 },
  name: { ...$type.label, color: $palette.textBlack },
  description: { ...$type.small, color: $palette.gray9 },
});
