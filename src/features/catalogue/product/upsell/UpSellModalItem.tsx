/*
 * Draws one row of the upsell card: picture, name, total and, for a product without upselling of
 * its own, the difference from the previous price. The selected catalogue's name serves only the
 * log. A press logs the selection first and then hands the product to the parent, which decides
 * what follows.
 */
import { type BaseProduct } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { logSelectSuggestion } from '@/analytics';
import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getMainImage } from '@/utils/images';
import { currencyFormatUtility } from '@/utils/money';
import { getPricesByCategoryUtility } from '@/utils/products';

import { type CategoryReference } from '../category';

interface UpSellModalItemProps {
  product: BaseProduct;
  /**
   * Gets the product of the row, so the parent can pass one function to several rows.
   */
  onPress: (product: BaseProduct) => void;
  /**
   * Goes into the log only; nothing on the row depends on it.
   */
  category?: CategoryReference;
  /** What the product costs that the customer had chosen. */
  previousPrice: number;
}

/** One product to choose from, with what it costs more. */
export function UpSellModalItem({ product, onPress, category, previousPrice }: UpSellModalItemProps) {
  // Selecting just the name keeps the row from being drawn again when something else in the store
  // changes.
  const workflow = useCataloguesStore((state) => state.selectedCatalogue.name);
  // The row shows this price as the total and counts the difference from it: 12.50 against a
  // previous 10.00 gives "+" and 2.50. A missing price is passed on as it is, since subtracting
  // from it would give NaN.
  const price = getPricesByCategoryUtility(product.prices);
  // The base product's row runs this too, so keeping the product is also logged as a selection
  // from the modal.
  const choose = () => {
    logSelectSuggestion({ product, workflow, suggestionSource: 'up_sell_modal', category });
    onPress(product);
  };
  return (
    <Touchable style={styles.row} onPress={choose}>
      <CustomImage
        image={getMainImage(product.images, 'product')}
        width={96}
        height={88}
        resizeMode="cover"
        customStyle={styles.picture}
        placeHolderElement={
          <View style={[styles.picture, styles.placeholder]}>
            <Icon name="drumstick" size={48} color={$palette.gray8} />
          </View>
        }
      />
      <View style={styles.texts}>
        <Text style={styles.name} {...recordable}>
          {product.name}
        </Text>
        <View style={styles.prices}>
          {!product.upSelling?.length && (
            <Text style={styles.difference} {...recordable}>
              {`+ ${currencyFormatUtility({ number: price && price - previousPrice })}`}
            </Text>
          )}
          <Text style={styles.total} {...recordable}>
            {`${t('common.total')} ${currencyFormatUtility({ number: price })}`}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * `picture` repeats the width and height given to the image, so that the placeholder fills the
 * same box; change them together. The name grows over the free room of its line, which pushes the
 * prices to the right edge, and `flex-end` keeps them there when they wrap below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  picture: { width: 96, height: 88, borderRadius: $radius.medium },
  placeholder: { alignItems: 'center', justifyContent: 'center', backgroundColor: $palette.gray1 },
  texts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: $space.m,
  },
  /** Where a long word finds no room beside the prices, they go below. */
  name: { ...$type.label, flexGrow: 1, flexShrink: 1, flexBasis: 90, color: $palette.textBlack },
  prices: { alignItems: 'flex-end' },
  difference: { ...$type.label, color: $palette.red1 },
  total: { ...$type.small, color: $palette.gray9 },
});
