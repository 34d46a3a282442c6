/*
 * Draws one category as a picture with its name, and opens its products when pressed. The height
 * of the picture is exported for the placeholders.
 */
import { type CategoryWithProducts } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';

import { ListImage } from '@/components/global/CustomImage/ListImage';
import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getMainImage } from '@/utils/images';

import { logCategoryChoice } from './logCategoryChoice';

interface CategoryCardProps {
  category: CategoryWithProducts;
  index: number;
  storeId: number | undefined;
  /**
   * Gets the index of the card in the menu's list of categories.
   */
  onPress: (index: number) => void;
}

/** The way to the products of one category. */
export function CategoryCard({ category, index, storeId, onPress }: CategoryCardProps) {
  const navigation = useNavigation();
  // The index is handed up before the way leads on, so the menu underneath already knows the
  // category when the customer returns. The whole category travels in the params, together with
  // its index and store.
  const open = () => {
    onPress(index);
    navigation.navigate('HomeNavigator', { screen: 'ProductsHome', params: { category, index, storeId } });
    logCategoryChoice(category);
  };
  return (
    <Touchable style={styles.card} feedback="shrink" onPress={open}>
      <ListImage
        image={getMainImage(category.images, 'category')}
        size={400}
        radius={$radius.large}
        style={styles.picture}
        placeHolderElement={<Icon name="burger" size={56} color={$palette.gray3} />}
      />
      <Text style={styles.name} numberOfLines={2} {...recordable}>
        {category.name}
      </Text>
    </Touchable>
  );
}

/**
 * The placeholder tiles use the same height, so the grid doesn't shift when real cards take their
 * place. A change here changes both.
 */
export const categoryPicture = 156;

/**
 * The picture fills the width of its column; only its height is fixed.
 */
const styles = StyleSheet.create({
  card: {
    gap: $space.s,
    marginHorizontal: $space.s,
    marginBottom: $space.l,
    paddingBottom: $space.m,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
  },
  picture: { width: '100%', height: categoryPicture },
  name: {
    ...$type.label,
    textAlign: 'center',
    color: $palette.textBlack,
  },
});
