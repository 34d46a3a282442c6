/*
 * Draws a wide, pill-shaped button that holds up to three texts, or a spinner with one text while
 * something runs. It has no state: the same touchable stays in place, and the flags switch its
 * content and its look. The texts also make up the name that a screen reader gets.
 */
import { type ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Touchable } from '../Touchable';

export interface LongButtonProps {
  onPress?: () => void;
  leftText?: string;
  centerText?: string;
  rightText?: string;
  /** Takes the place of `rightText`. */
  rightIcon?: ReactNode;
  customStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Shows that something runs. The button still answers: also set `disabled` to block it. */
  isLoading?: boolean;
  /**
   * Stands beside the spinner; when it is empty, the spinner is alone.
   */
  loadingText?: string;
  customLoadingStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The wide action of a footer or a list, with up to three texts in one row. */
export function LongButton({
  onPress,
  leftText,
  centerText,
  rightText,
  rightIcon,
  customStyle,
  disabled = false,
  isLoading = false,
  loadingText = '',
  customLoadingStyle,
  testID,
}: LongButtonProps) {
  // Empty texts drop out, so "Pay" and "9.50" are read as "Pay 9.50". The name stays the same
  // while loading, and `loadingText` isn't part of it.
  const texts = [leftText, centerText, rightIcon ? undefined : rightText].filter(Boolean);
  // A button that is blocked because it is loading keeps its red.
  const isGrey = disabled && !isLoading;
  // Gives nothing for an empty text, as an empty element would still take a gap in the row.
  const renderText = (text: string | undefined, style?: TextStyle) =>
    text ? (
      <Text style={[styles.text, isGrey && styles.greyText, style]} {...recordable}>
        {text}
      </Text>
    ) : null;

  // Later styles win: `customStyle` can replace the grey, and `customLoadingStyle` beats both
  // while loading. A single text is centred, because `space-between` would leave it at the left
  // edge.
  return (
    <Touchable
      feedback="shrink"
      aria-label={texts.join(' ')}
      aria-busy={isLoading}
      {...recordable}
      testID={testID}
      onPress={onPress}
      disabled={disabled}
      style={[
        styles.pill,
        texts.length < 2 && !rightIcon && styles.centred,
        isGrey && styles.grey,
        customStyle,
        isLoading && [styles.centred, customLoadingStyle],
      ]}
    >
      {isLoading ? (
        <>
          <ActivityIndicator color={$palette.white} />
          {renderText(loadingText)}
        </>
      ) : (
        <>
          {renderText(leftText)}
          {renderText(centerText)}
          {rightIcon ? <View>{rightIcon}</View> : renderText(rightText, styles.whole)}
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: $space.m,
    minHeight: 54,
    paddingVertical: $space.m,
    paddingHorizontal: $space.xl,
    borderRadius: $radius.pill,
    backgroundColor: $palette.red1,
  },
  centred: { justifyContent: 'center' },
  grey: { backgroundColor: $palette.gray5 },
  text: { ...$type.label, flexShrink: 1, color: $palette.white },
  greyText: { color: $palette.gray3 },
  /** An amount is no text to break. */
  whole: { flexShrink: 0 },
});
