import { type CDNImage } from '@crunvo/records';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { $palette } from '@/styles/palette';

import { getImageUrlHelper } from './address';
import { PlainImage } from './PlainImage';

interface ListImageProps extends PropsWithChildren {
  image: CDNImage | undefined;
  /** The side of the square that is asked of the image service, in points. */
  size: number;
  /** Of its corners. */
  radius: number;
  style: StyleProp<ViewStyle>;
  /** Shown when there is no picture, or none arrives. */
  placeHolderElement: ReactNode;
}

/**
 * A picture in a list that recycles its rows. It has its size from the start and appears at once: a cross-fade and a
 * spinner for each row cost more than all the rest of a list.
 */
export function ListImage({ image, size, radius, style, placeHolderElement, children }: ListImageProps) {
  const address = getImageUrlHelper({ image, width: size, height: size });
  // Named, because the row may show another picture by now.
  const [failedAddress, setFailedAddress] = useState<string>();
  return (
    <View style={[styles.box, { borderRadius: radius }, style]}>
      {address && address !== failedAddress ? (
        <PlainImage address={address} radius={radius} onError={() => setFailedAddress(address)} />
      ) : (
        placeHolderElement
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: $palette.gray1,
  },
});
