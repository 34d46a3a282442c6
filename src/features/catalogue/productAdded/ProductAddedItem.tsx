import { type CDNImage } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface ProductAddedItemProps {
  image: CDNImage | undefined;
  title: string;
  description: string;
  price: string;
}

/** The product that has just got into the cart. */
export const ProductAddedItem = ({ image, title, description, price }: ProductAddedItemProps) => (
  <View style={styles.row}>
    <CustomImage
      image={image}
      width={704}
      height={704}
      resizeMode="cover"
      customStyle={styles.picture}
      placeHolderElement={
        <View style={[styles.picture, styles.placeholder]}>
          <Icon name="drumstick" size={36} color={$palette.gray8} />
        </View>
      }
    />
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  picture: { width: 72, height: 72, borderRadius: $radius.medium },
  placeholder: { alignItems: 'center', justifyContent: 'center', backgroundColor: $palette.gray1 },
  texts: { flex: 1 },
  title: { ...$type.label, color: $palette.textBlack },
  description: { ...$type.small, color: $palette.gray9 },
});
