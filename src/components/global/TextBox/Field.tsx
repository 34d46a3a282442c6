import { type PropsWithChildren, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

import { t } from '@/i18n';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface FieldProps extends PropsWithChildren {
  label?: string;
  isOptional?: boolean;
  error?: string;
  isFocused?: boolean;
  isDisabled?: boolean;
  /** Inside the box, before and after the entry. */
  before?: ReactNode;
  after?: ReactNode;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  errorStyle?: StyleProp<TextStyle>;
}

/** What all fields of a form share: a label above, a box, and what is wrong below. */
export const Field = ({
  label,
  isOptional = false,
  error,
  isFocused = false,
  isDisabled = false,
  before,
  after,
  style,
  labelStyle,
  boxStyle,
  errorStyle,
  children,
}: FieldProps) => (
  <View style={[isDisabled && styles.disabled, style]}>
    {(label || isOptional) && (
      <View style={styles.header}>
        {label ? (
          <Text style={[styles.label, labelStyle]} numberOfLines={1}>
            {label}
          </Text>
        ) : null}
        {isOptional && <Text style={styles.optional}>{t('form.optional')}</Text>}
      </View>
    )}
    <View style={[styles.box, isFocused && styles.focused, error ? styles.wrong : null, boxStyle]}>
      {before}
      {children}
      {after}
    </View>
    {error ? (
      <Text style={[styles.error, errorStyle]} role="alert">
        {error}
      </Text>
    ) : null}
  </View>
);

/** The entry itself, in every field alike. */
export const entryStyle: StyleProp<TextStyle> = {
  ...$type.body,
  // A line height would push a single line off its centre on some phones.
  lineHeight: undefined,
  flex: 1,
  minWidth: 0,
  paddingVertical: $space.m,
  color: $palette.textBlack,
};

/** An iPhone would give several lines the height of one, and Android would begin in their middle. */
export const fillLines = (lines: number): TextStyle => ({
  minHeight: lines * $type.body.lineHeight + 2 * $space.m,
  textAlignVertical: 'top',
});

const styles = StyleSheet.create({
  disabled: { opacity: 0.4 },
  header: { flexDirection: 'row', alignItems: 'center', gap: $space.s, marginBottom: $space.xs },
  label: { ...$type.smallLabel, flexShrink: 1, color: $palette.textBlack },
  optional: {
    ...$type.caption,
    paddingHorizontal: $space.s,
    paddingVertical: 2,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
    color: $palette.gray9,
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.s,
    minHeight: 52,
    paddingHorizontal: $space.m,
    borderTopLeftRadius: $radius.small,
    borderTopRightRadius: $radius.small,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
    backgroundColor: $palette.gray14,
  },
  focused: { boxShadow: `0 0 0 2px ${$palette.black2}`, borderRadius: $radius.small },
  wrong: { borderBottomWidth: 2, borderBottomColor: $palette.red2 },
  error: { ...$type.small, marginTop: $space.xs, color: $palette.red2 },
});
