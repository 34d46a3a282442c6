import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { $palette } from '@/styles/palette';

import { Icon } from '../Icon';

export interface RadioButtonProps {
  isSelected: boolean;
  mode?: 'check' | 'point';
  customStyle?: StyleProp<ViewStyle>;
  /** The filled circle of "check". */
  customInnerStyle?: StyleProp<ViewStyle>;
  /** The dot of "point". */
  customPointStyle?: StyleProp<ViewStyle>;
}

const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

/** Shows whether a row is the chosen one. The row takes the tap, has the role and says its state. */
export const RadioButton = ({
  isSelected,
  mode = 'check',
  customStyle,
  customInnerStyle,
  customPointStyle,
}: RadioButtonProps) => (
  <View style={[styles.circle, customStyle]} aria-hidden>
    {isSelected && mode === 'check' && (
      <View style={[styles.filled, customInnerStyle]}>
        <Icon name="check" size={16} color={$palette.white} />
      </View>
    )}
    {isSelected && mode === 'point' && <View style={[styles.point, customPointStyle]} />}
  </View>
);

/** The smaller one, in front of a row of text. */
export const RowRadio = ({ isSelected }: Pick<RadioButtonProps, 'isSelected'>) => (
  <RadioButton mode="point" isSelected={isSelected} customStyle={round(24)} customPointStyle={round(12)} />
);

const styles = StyleSheet.create({
  circle: {
    ...round(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: $palette.gray3,
  },
  filled: { ...round(32), alignItems: 'center', justifyContent: 'center', backgroundColor: $palette.red1 },
  point: { ...round(10), backgroundColor: $palette.black },
});
