import Svg, { Path } from 'react-native-svg';

import { $palette } from '@/styles/palette';

import { type Drawing, drawings } from './drawings';

export type IconName = keyof typeof drawings;

export const iconNames = Object.keys(drawings) as IconName[];

export interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
}

/** One of the app's own drawings. It says nothing to a screen reader: the control around it has a name. */
export function Icon({ name, size = 24, color = $palette.textBlack }: IconProps) {
  const { line, solid }: Drawing = drawings[name];
  const pen = { stroke: color, strokeWidth: 3.5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" fill="none" aria-hidden>
      {line && <Path d={line} {...pen} />}
      {solid && <Path d={solid} {...pen} fill={color} fillRule="evenodd" />}
    </Svg>
  );
}
