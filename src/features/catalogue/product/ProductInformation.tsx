/*
 * Draws the top of a product's detail view: the picture with a discount badge over its corner,
 * then name, description, prices and a sold-out notice. It holds no state; what it shows follows
 * from the product record and the `isSoldOut` flag handed in. The badge and the price block both
 * read the same `prices`, so they change together. The description and the notice take up no room
 * when absent.
 */
import { type BaseProduct } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getMainImage } from '@/utils/images';

import { getDiscountToShow } from '../productCard/prices';
import { ProductPrices } from '../productCard/ProductPrices';

/**
 * Fixed, so the texts below don't move when the picture arrives or the placeholder stands in for
 * it.
 */
const pictureHeight = 375;
/** What the menu's cards ask for. */
const cardPictureSize = 400;

/**
 * Lies over the picture by absolute position, so it has to stay inside the picture's view to keep
 * to that corner.
 */
function Discount({ prices }: Pick<BaseProduct, 'prices'>) {
  const discount = getDiscountToShow(prices);
  // The test is for `undefined` alone: any number is drawn, so 15 becomes "-15%".
  if (discount === undefined) return null;
  return (
    <View style={styles.badge}>
      <Text style={styles.discount} {...recordable}>{`-${discount}%`}</Text>
      <Icon name="sparkle" size={18} color={$palette.white} />
    </View>
  );
}

interface ProductInformationProps {
  /**
   * Passed on field by field; only an empty or missing description is left out, while the name is
   * drawn as it comes.
   */
  product: BaseProduct;
  /** Says why nothing can be chosen. */
  isSoldOut: boolean;
}

/** What a product is, as far as its card in the menu knows it already. */
export const ProductInformation = ({ product, isSoldOut }: ProductInformationProps) => (
  <View>
    <View style={styles.picture}>
      <CustomImage
        image={getMainImage(product.images, 'product')}
        width={704}
        height={704}
        resizeMode="cover"
        previewSize={cardPictureSize}
        customStyle={styles.whole}
        placeHolderElement={<Icon name="drumstick" size={120} color={$palette.gray8} />}
      />
      <Discount prices={product.prices} />
    </View>
    <View style={styles.texts}>
      <Text style={styles.name} role="heading" {...recordable}>
        {product.name}
      </Text>
      {product.description ? (
        <Text style={styles.description} numberOfLines={3} {...recordable}>
          {product.description}
        </Text>
      ) : null}
      <ProductPrices prices={product.prices} />
      {isSoldOut && (
        <Text style={styles.soldOut} role="status" {...recordable}>
          {t('errors.productNotAvailable')}
        </Text>
      )}
    </View>
  </View>
);

/**
 * `whole` fills its parent, so the height of `picture` decides the size on screen, not the 704
 * asked of the image.
 */
const styles = StyleSheet.create({
  picture: { alignItems: 'center', justifyContent: 'center', height: pictureHeight },
  whole: { width: '100%', height: '100%' },
  badge: {
    position: 'absolute',
    top: $space.l,
    right: $space.l,
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.xs,
    paddingVertical: $space.xs,
    paddingHorizontal: $space.m,
    borderRadius: $radius.pill,
    backgroundColor: $palette.red1,
  },
  discount: { ...$type.label, fontFamily: 'bold', color: $palette.white },
  texts: { gap: $space.s, padding: $space.edge, backgroundColor: $palette.gray1 },
  name: { ...$type.heading, color: $palette.textBlack },
  description: { ...$type.body, color: $palette.gray4 },
  soldOut: { ...$type.label, color: $palette.red1 },
});
