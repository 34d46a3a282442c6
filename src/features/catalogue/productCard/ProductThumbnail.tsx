import { type CDNImage } from '@crunvo/records';
import { StyleSheet, View } from 'react-native';

import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { $radius } from '@/styles/layout';
import { $palette } from '@/styles/palette';

interface ProductThumbnailProps {
  image: CDNImage | undefined;
  side: number;
  /** The side of the copy that is asked of the image service: one that the phone has already costs nothing. */
  copySide: number;
}

/** A product in a row, as small as it is still recognised. */
export const ProductThumbnail = ({ image, side, copySide }: ProductThumbnailProps) => {
  const size = { width: side, height: side };
  return (
    <CustomImage
      image={image}
      width={copySide}
      height={copySide}
      resizeMode="cover"
      customStyle={[styles.picture, size]}
      placeHolderElement={
        <View style={[styles.picture, styles.placeholder, size]}>
          <Icon name="drumstick" size={side / 2} color={$palette.gray8} />
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  picture: { borderRadius: $radius.medium },
  placeholder: { alignItems: 'center', justifyContent: 'center', backgroundColor: $palette.gray1 },
});
