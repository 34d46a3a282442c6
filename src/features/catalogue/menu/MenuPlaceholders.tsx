import { StyleSheet, View } from 'react-native';

import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { $radius, $space } from '@/styles/layout';

import { pictureSize } from '../productCard/sizes';
import { categoryPicture } from './CategoryCard';

/**
 * The values serve only as keys: three rows of two tiles in the grid, three sections in the list.
 */
const three = [0, 1, 2];

/**
 * '100%' stands for an equal share of the row through flex, not for its full width; a number sets
 * a fixed width.
 */
const Tile = ({ width, height }: { width: number | '100%'; height: number }) => (
  <View style={width === '100%' ? styles.half : { width }}>
    <PlaceholderBlock height={height} radius={$radius.large} />
    <PlaceholderBlock width="70%" height={16} />
    <PlaceholderBlock width="40%" height={16} />
  </View>
);

/** Stands where the cards of a two-column grid are going to be: categories, or products. */
export const CategoriesHomeListPlaceHolder = () => (
  <Placeholder style={styles.groups}>
    {three.map((row) => (
      <View key={row} style={styles.row}>
        <Tile width="100%" height={categoryPicture} />
        <Tile width="100%" height={categoryPicture} />
      </View>
    ))}
  </Placeholder>
);

/** Stands where sections are going to be: a title over a row of products. */
export const ProductsByCategoryListPlaceholder = () => (
  <Placeholder style={styles.groups}>
    {three.map((section) => (
      <View key={section} style={styles.section}>
        <PlaceholderBlock width="50%" height={28} />
        <View style={styles.row}>
          <Tile width={pictureSize.horizontal} height={pictureSize.horizontal} />
          <Tile width={pictureSize.horizontal} height={pictureSize.horizontal} />
        </View>
      </View>
    ))}
  </Placeholder>
);

/**
 * What sticks out of the placeholder is cut off, such as fixed tiles on a narrow screen.
 */
const styles = StyleSheet.create({
  groups: { gap: $space.xl, padding: $space.l, overflow: 'hidden' },
  section: { gap: $space.m },
  row: { flexDirection: 'row', gap: $space.l },
  half: { flex: 1, gap: $space.s },
});
