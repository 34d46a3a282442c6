/*
 * Draws a choice as a rounded button that acts as a radio for screen readers. It keeps no state:
 * the parent says whether it is selected and changes that in `onPress`. One colour, derived from
 * `isSelected`, goes to the text and to both icons.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Touchable } from '../Touchable';

export interface PillProps {
  text: string;
  isSelected: boolean;
  onPress?: () => void;
  /** Drawn in the colour that fits: `icon={(color) => <Icon name="home" color={color} />}`. */
  icon?: (color: string) => ReactNode;
  iconRight?: (color: string) => ReactNode;
  disabled?: boolean;
  /**
   * Applied last, so it wins over the pill's own looks, those of the selected and disabled states
   * included.
   */
  style?: StyleProp<ViewStyle>;
}

/** One of a few choices that stand in a row. */
export function Pill({ text, isSelected, onPress, icon, iconRight, disabled, style }: PillProps) {
  // White on the dark fill of a selected pill, dark on the white one. An unselected pill also
  // fades its text to 0.6, but not its icons, which get the plain colour.
  const color = isSelected ? $palette.white : $palette.textBlack;
  return (
    <Touchable
      feedback="shrink"
      role="radio"
      aria-checked={isSelected}
      aria-label={text}
      disabled={disabled}
      onPress={onPress}
      style={[styles.pill, isSelected && styles.selected, disabled && styles.disabled, style]}
    >
      {icon?.(color)}
      <Text style={[styles.text, { color }, !isSelected && styles.quiet]} {...recordable}>
        {text}
      </Text>
      {iconRight?.(color)}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.s,
    minHeight: $touchSize,
    paddingVertical: $space.s,
    paddingHorizontal: $space.l,
    borderWidth: 1,
    borderColor: $palette.gray5,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  selected: { borderColor: $palette.black2, backgroundColor: $palette.black2 },
  disabled: { opacity: 0.4 },
  text: { ...$type.smallLabel, flexShrink: 1 },
  quiet: { opacity: 0.6 },
});
