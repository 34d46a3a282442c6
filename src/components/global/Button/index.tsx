/*
 * Draws a filled button with a label, optional icons and a loading state on top of `Touchable`.
 * Props that it doesn't use itself pass through to `Touchable`, so presses and test ids work as
 * they do there. While `isLoading` is set, the label and icons give way to an indicator with an
 * optional text.
 */
import { type ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CustomIcon } from '../CustomIcon';
import { Touchable, type TouchableProps } from '../Touchable';

/**
 * `style` and `feedback` are left out because the button sets them itself; its box is changed
 * through `viewStyle`.
 */
export interface ButtonProps extends Omit<TouchableProps, 'style' | 'feedback'> {
  /** The label. */
  children?: ReactNode;
  viewStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconLeft?: ReactNode;
  iconRight?: ReactNode;
  /**
   * Takes the place of the default fading instead of adding to it: a button with its own style
   * here is no longer drawn at 0.4 opacity unless that style says so.
   */
  disabledStyle?: StyleProp<ViewStyle>;
  disabledTextStyle?: StyleProp<TextStyle>;
  /** Shows that something runs. The button still answers: also set `disabled` to block it. */
  isLoading?: boolean;
  loaderColor?: string;
  /**
   * Appears beside the indicator only while loading, in the default label style: `textStyle`
   * doesn't reach it.
   */
  loadingText?: string;
}

export function Button({
  children,
  viewStyle,
  textStyle,
  iconLeft,
  iconRight,
  disabled,
  disabledStyle = styles.disabled,
  disabledTextStyle,
  isLoading = false,
  loaderColor = $palette.gray3,
  loadingText,
  ...touchable
}: ButtonProps) {
  // The order of the props matters. Those of the caller come after the spoken label and the busy
  // state and can replace them, but before `disabled` and `style`, which they can't. Only a plain
  // string serves as spoken label by itself; with other children, pass `aria-label` if the content
  // doesn't speak for itself.
  return (
    <Touchable
      feedback="shrink"
      aria-label={typeof children === 'string' ? children : undefined}
      aria-busy={isLoading}
      {...recordable}
      {...touchable}
      disabled={disabled}
      style={[styles.box, viewStyle, disabled && disabledStyle]}
    >
      {isLoading ? (
        <>
          {loadingText ? (
            <Text style={styles.label} {...recordable}>
              {loadingText}
            </Text>
          ) : null}
          <ActivityIndicator color={loaderColor} />
        </>
      ) : (
        <>
          {iconLeft && <CustomIcon icon={iconLeft} />}
          <Text style={[styles.label, textStyle, disabled && disabledTextStyle]} {...recordable}>
            {children}
          </Text>
          {iconRight && <CustomIcon icon={iconRight} />}
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.s,
    maxWidth: '100%',
    minHeight: 48,
    paddingVertical: $space.m,
    paddingHorizontal: $space.l,
    borderRadius: $radius.small,
    backgroundColor: $palette.primary,
  },
  label: { ...$type.label, flexShrink: 1, textAlign: 'center', color: $palette.white },
  disabled: { opacity: 0.4 },
});
