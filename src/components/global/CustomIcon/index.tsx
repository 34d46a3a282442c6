/*
 * Wraps a drawing in a view that takes the caller's style and the `recordable` props, which the
 * drawing itself needn't accept.
 */
import { type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { recordable } from '@/platform/usageMarks';

export interface CustomIconProps {
  icon: ReactNode;
  customStyles?: StyleProp<ViewStyle>;
}

/** Holds a drawing. */
export const CustomIcon = ({ icon, customStyles }: CustomIconProps) => (
  <View style={customStyles} {...recordable}>
    {icon}
  </View>
);
