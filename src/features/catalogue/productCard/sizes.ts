import { PixelRatio } from 'react-native';

import { $space } from '@/styles/layout';
import { $type } from '@/styles/type';

/** The sides of a card's picture. */
export const pictureSize = { horizontal: 208, grid: 157, search: 72 } as const;

const { label, small } = $type;
/** Two lines of name, two of description and the price: as much as a card ever says. */
const textHeight = (3 * label.lineHeight + 2 * small.lineHeight) * PixelRatio.getFontScale();

/** Known before any text or picture is there, so that nothing moves when they arrive. */
export const cardHeight = {
  horizontal: Math.ceil(pictureSize.horizontal + textHeight + $space.xl),
  grid: Math.ceil(pictureSize.grid + textHeight + $space.xl),
  search: Math.ceil(
    Math.max(pictureSize.search, 2 * (label.lineHeight + small.lineHeight) * PixelRatio.getFontScale()) +
      $space.xl,
  ),
};
