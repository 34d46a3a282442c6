/*
 * Draws a product as one row: picture, title with an optional description, and price. It holds no
 * state and shows the texts as they come, so the caller has to format the price.
 */
import { type CDNImage } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { ProductThumbnail } from '../productCard/ProductThumbnail';

interface ProductAddedItemProps {
  /**
   * May be undefined, and is then handed to the thumbnail as it is.
   */
  image: CDNImage | undefined;
  title: string;
  /**
   * When empty, its line is left out and the title stands alone, centred beside the picture.
   */
  description: string;
  price: string;
}

/** The product that has just got into the cart. */
export const ProductAddedItem = ({ image, title, description, price }: ProductAddedItemProps) => (
  <View style={styles.row}>
    <ProductThumbnail image={image} side={72} copySide={704} />
    <View style={styles.texts}>
      <Text style={styles.title} numberOfLines={1} {...recordable}>
        {title}
      </Text>
      {description ? (
        <Text style={styles.description} numberOfLines={2} {...recordable}>
          {description}
        </Text>
      ) : null}
    </View>
    <Text style={styles.title} {...recordable}>
      {price}
    </Text>
  </View>
);

/**
 * `texts` takes the width that picture and price leave, so a long title is cut after one line
 * instead of pushing the price away. The price shares the title's style; a change there affects
 * both.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  texts: { flex: 1 },
  title: { ...$type.label, color: $palette.textBlack },
  description: { ...$type.small, color: $palette.gray9 },
});
