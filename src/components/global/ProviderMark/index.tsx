import { type ReactNode } from 'react';
import Svg, { Circle, G, Path } from 'react-native-svg';

import { $palette } from '@/styles/palette';

/** A part of the ring, between two directions in degrees: 0 is right, 90 is down. */
function Arc({ from, to, color }: { from: number; to: number; color: string }) {
  const at = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${24 + 15 * Math.cos(angle)} ${24 + 15 * Math.sin(angle)}`;
  };
  return <Path d={`M${at(from)}A15 15 0 0 1 ${at(to)}`} stroke={color} strokeWidth={7} fill="none" />;
}

const marks = {
  google: () => (
    <G>
      <Arc from={-1} to={50} color="#4285f4" />
      <Path d="M24 24h18" stroke="#4285f4" strokeWidth={7} />
      <Arc from={48} to={152} color="#34a853" />
      <Arc from={150} to={208} color="#fbbc05" />
      <Arc from={206} to={318} color="#ea4335" />
    </G>
  ),
  facebook: () => (
    <G>
      <Circle cx={24} cy={24} r={20} fill={$palette.facebookPrimary} />
      <Path d="M26 44V28h5l1-6h-6v-4c0-2 1-3 3-3h3v-5h-5c-5 0-8 3-8 8v4h-5v6h5v16Z" fill={$palette.white} />
    </G>
  ),
  apple: (color: string) => (
    <Path
      d="M33 26c0-4 3-6 3-6-2-3-5-4-7-4-2 0-4 2-5 2s-3-2-6-2c-4 0-9 4-9 11 0 8 5 16 9 16 2 0 3-2 6-2s4 2 6 2c3 0 6-4 7-8-3-1-4-4-4-9ZM24 14c0-4 3-8 7-8 0 4-3 8-7 8Z"
      fill={color}
    />
  ),
} satisfies Record<string, (color: string) => ReactNode>;

export interface ProviderMarkProps {
  name: keyof typeof marks;
  size?: number;
  /** Of the mark that has no colours of its own. */
  color?: string;
}

/** Who else can vouch for a customer at sign-in. */
export const ProviderMark = ({ name, size = 24, color = $palette.black }: ProviderMarkProps) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" aria-hidden>
    {marks[name](color)}
  </Svg>
);
