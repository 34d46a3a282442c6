import { type CDNImage } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { BrandStrips } from '@/components/global/BrandStrips';
import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { Touchable } from '@/components/global/Touchable';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * Shared by the card and its placeholder, so that the list does not jump when coupons take the
 * place of the blocks. Change it here and both follow.
 */
const height = 200;

interface CouponCardProps {
  /**
   * Its `name` is read out as the label of the card and is also the text of the fallback, so it
   * matters even when the picture loads.
   */
  image: CDNImage;
  onPress: () => void;
  /**
   * Blocks the tap and draws the card at half its opacity.
   */
  disabled?: boolean;
}

/** A coupon as its picture shows it; without one its name speaks for it. */
export const CouponCard = ({ image, onPress, disabled }: CouponCardProps) => (
  <Touchable
    feedback="shrink"
    aria-label={image.name}
    disabled={disabled}
    style={[styles.card, disabled && styles.disabled]}
    onPress={onPress}
  >
    <CustomImage
      image={image}
      customStyle={styles.picture}
      placeHolderElement={
        <View style={styles.fallback}>
          <BrandStrips />
          <Text style={styles.text} numberOfLines={3} {...recordable}>
            {image.name}
          </Text>
          <Icon name="gift" size={40} color={$palette.red1} />
        </View>
      }
    />
  </Touchable>
);

/** Stands where so many coupons are going to be. */
export const CouponCardPlaceholder = ({ count = 1 }: { count?: number }) => (
  <Placeholder style={styles.list}>
    {Array.from({ length: count }, (_, index) => (
      <PlaceholderBlock key={index} height={height} radius={$radius.large} />
    ))}
  </Placeholder>
);

/**
 * The picture fills the card, whose `overflow: 'hidden'` cuts it to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { height, borderRadius: $radius.large, overflow: 'hidden' },
  disabled: { opacity: 0.5 },
  picture: { width: '100%', height: '100%' },
  fallback: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.m,
    padding: $space.l,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.large,
    backgroundColor: $palette.white,
  },
  text: { ...$type.heading, textAlign: 'center', color: $palette.textBlack },
  list: { gap: $space.l },
});
