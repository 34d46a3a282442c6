import Svg, { Path } from 'react-native-svg';

import { $palette } from '@/styles/palette';

import { pictures } from './drawings';

export interface PictureProps {
  name: keyof typeof pictures;
  width?: number;
  /** Of a picture that is drawn in one colour. */
  colour?: string;
}

/** The pictures of pages that have nothing else to show. They say nothing that the page's text doesn't. */
export const Picture = ({ name, width = 240, colour = $palette.black2 }: PictureProps) => (
  <Svg width={width} height={(width * 5) / 6} viewBox="0 0 240 200" color={colour} aria-hidden>
    {pictures[name].map(({ path, fill = 'none', line = $palette.black2, turn }) => (
      <Path
        key={path}
        d={path}
        fill={fill}
        stroke={line}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
        transform={turn}
      />
    ))}
  </Svg>
);
