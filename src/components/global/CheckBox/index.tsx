/*
 * Draws a square that is ticked or not, with an optional error below it. It keeps no state: a
 * press reports the opposite of `active`, and the tick changes only when the caller passes the new
 * value back.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Icon } from '../Icon';
import { Touchable } from '../Touchable';

export interface CheckBoxProps {
  active: boolean;
  /** Told what the box would become; the caller decides. */
  onPress?: (active: boolean) => void;
  /**
   * An empty string counts as no error and takes up no room.
   */
  error?: string;
  /**
   * Blocks the press and fades the whole, the error text included.
   */
  disabled?: boolean;
  mode?: 'PRIMARY' | 'SECONDARY';
  /**
   * Applied last, so it wins over the size and also over the colours of the ticked state.
   */
  customStyle?: StyleProp<ViewStyle>;
  /** What is agreed to, for those who can't see the text beside the box. */
  label?: string;
  testID?: string;
}

export function CheckBox({
  active,
  onPress,
  error,
  disabled = false,
  mode = 'PRIMARY',
  customStyle,
  label,
  testID,
}: CheckBoxProps) {
  // One number sets the box, the size that `Touchable` is told, and the tick at 0.7 of it: 30
  // gives a tick of 21, and 20 gives one of 14.
  const size = sizes[mode];
  return (
    <View style={disabled && styles.disabled}>
      <Touchable
        role="checkbox"
        aria-checked={active}
        aria-label={label}
        testID={testID}
        drawnSize={size}
        disabled={disabled}
        onPress={() => onPress?.(!active)}
        style={[styles.box, { width: size, height: size }, active && styles.active, customStyle]}
      >
        {active && <Icon name="check" size={size * 0.7} color={$palette.white} />}
      </Touchable>
      {error ? (
        <Text style={styles.error} role="alert">
          {error}
        </Text>
      ) : null}
    </View>
  );
}

const sizes = { PRIMARY: 30, SECONDARY: 20 };

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 2,
    borderColor: $palette.gray3,
  },
  active: { borderColor: 'transparent', backgroundColor: $palette.red1 },
  disabled: { opacity: 0.5 },
  error: { ...$type.small, marginTop: $space.xs, color: $palette.primary },
});
