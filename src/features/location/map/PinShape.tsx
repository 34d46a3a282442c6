import { type PropsWithChildren } from 'react';
import Svg, { Path } from 'react-native-svg';

import { pinSize } from '@/platform/places/map';
import { $palette } from '@/styles/palette';

/** A pin whose tip marks a place. Its head, around (22, 21), has room for a drawing. */
export const PinShape = ({ color, children }: PropsWithChildren<{ color: string }>) => (
  <Svg {...pinSize} viewBox="0 0 44 54">
    <Path
      d="M22 52C19 46 3 35 3 21a19 19 0 0 1 38 0c0 14-16 25-19 31Z"
      fill={color}
      stroke={$palette.white}
      strokeWidth={2.5}
      strokeLinejoin="round"
    />
    {children}
  </Svg>
);
