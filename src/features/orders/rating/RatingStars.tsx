/*
 * Draws five stars as a radio group and reports the tapped one. The count is held here, so the
 * stars fill at once without waiting for the parent.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

export interface RatingStarsProps {
  /** How many are filled at first; afterwards the taps decide. */
  rating?: number;
  /**
   * Without it a tap still fills the stars, but nobody is told.
   */
  rate?: (stars: number) => void;
  /**
   * Needed where stars are only shown, since leaving out rate doesn't stop the taps.
   */
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** One to five stars, to give or to show. */
export function RatingStars({ rating = 0, rate, disabled = false, containerStyle }: RatingStarsProps) {
  const [count, setCount] = useState(rating);
  const onStarPress = (star: number) => {
    setCount(star);
    rate?.(star);
  };
  // With a count of 3 the first three stars are filled but only the third is checked, as a radio
  // group has one answer. With 0, none is.
  return (
    <View style={[styles.row, containerStyle]} role="radiogroup" aria-label={t('spoken.rating')}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Touchable
          key={star}
          feedback="shrink"
          hitSlop={4}
          role="radio"
          aria-checked={star === count}
          aria-label={t('spoken.stars', { count: star })}
          disabled={disabled}
          onPress={() => onStarPress(star)}
        >
          <Icon name={star <= count ? 'starActive' : 'star'} size={36} color={$palette.red1} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 2 * $space.m },
});
