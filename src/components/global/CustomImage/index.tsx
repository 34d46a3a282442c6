import { type CDNImage } from '@crunvo/records';
import { Image, type ImageContentFit } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $motion } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { Icon } from '../Icon';
import { getImageUrlHelper } from './address';

export { getEncodedUrlHelper, getImageUrlHelper } from './address';

export interface CustomImageProps {
  image: CDNImage | undefined;
  /** The size asked of the image service, in points; the picture is drawn as large as its style says. */
  width?: number;
  height?: number;
  customStyle?: StyleProp<ViewStyle>;
  resizeMode?: ImageContentFit;
  /** The side of a copy that the phone has already from a list: it stands in until the picture is there. */
  previewSize?: number;
  /** Shown when there is no picture, or none arrives. */
  placeHolderElement?: ReactNode;
}

export const CustomImagePlaceholder = () => (
  <View style={styles.placeholder}>
    <Icon name="picture" size={48} color={$palette.gray3} />
  </View>
);

function RemotePicture({
  address,
  preview,
  customStyle,
  resizeMode,
  placeHolderElement,
}: Pick<CustomImageProps, 'customStyle' | 'resizeMode' | 'placeHolderElement'> & {
  address: string;
  preview?: string;
}) {
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) return placeHolderElement;
  return (
    <View style={[styles.box, customStyle]}>
      <Image
        source={address}
        contentFit={resizeMode}
        placeholder={preview}
        placeholderContentFit={resizeMode}
        transition={$motion.change}
        style={styles.picture}
        onLoadEnd={() => setIsLoading(false)}
        onError={() => setHasFailed(true)}
        {...recordable}
      />
      {isLoading && !preview && <ActivityIndicator style={styles.loader} color={$palette.red1} />}
    </View>
  );
}

/** A picture of the back end. */
export function CustomImage({
  image,
  width,
  height,
  customStyle,
  resizeMode = 'contain',
  previewSize,
  placeHolderElement = <CustomImagePlaceholder />,
}: CustomImageProps) {
  const address = getImageUrlHelper({ image, width, height });
  if (!address) return placeHolderElement;
  const picture = image?.image_url || address;
  return (
    <RemotePicture
      // A row that is used again for another picture forgets how the last one fared.
      key={picture}
      address={picture}
      preview={
        previewSize ? getImageUrlHelper({ image, width: previewSize, height: previewSize }) : undefined
      }
      customStyle={customStyle}
      resizeMode={resizeMode}
      placeHolderElement={placeHolderElement}
    />
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  loader: { ...StyleSheet.absoluteFill },
  placeholder: { alignItems: 'center', justifyContent: 'center', width: '100%', height: 375 },
});
