/*
 * Draws the logos of payment cards as vector graphics, without image files. Each drawing is a
 * ready element in coordinates of 36 by 24; CardBrand lays it over a white card with a grey edge
 * and scales both through the view box. The names that callers may pass come from the keys of the
 * drawings.
 */
import { type ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

/**
 * Writes letters as strokes without filling, so an outline is the path of the pen and not the edge
 * of the letter. Longer names need a thinner width, such as 0.9.
 */
const letters = (colour: string, outline: string, width = 1.8) => (
  <Path d={outline} stroke={colour} strokeWidth={width} strokeLinejoin="round" fill="none" />
);

/** On a card of 36 by 24. */
const brands = {
  visa: letters(
    '#1434cb',
    'M6.5 8.5l1.7 7 4-7M15.5 8.5l-1.6 7M22 9.3c-1.2-.9-4.3-.9-4.3.9 0 1.8 3.3 1.5 3.1 3.5-.2 1.9-3.2 2-4.6.9M22.8 15.5l4.3-7h.8l1.5 7M24.6 13.2h4.2',
  ),
  mastercard: (
    <G>
      <Circle cx={14.5} cy={12} r={6} fill="#eb001b" />
      <Circle cx={21.5} cy={12} r={6} fill="#f79e1b" />
      <Path d="M18 7.13a6 6 0 0 1 0 9.74 6 6 0 0 1 0-9.74Z" fill="#ff5f00" />
    </G>
  ),
  diners: (
    <G>
      <Circle cx={18} cy={12} r={7.5} fill="#0079be" />
      <Circle cx={18} cy={12} r={6} fill="#ffffff" />
      <Path d="M16.5 7.7a4.6 4.6 0 0 0 0 8.6ZM19.5 7.7a4.6 4.6 0 0 1 0 8.6Z" fill="#0079be" />
    </G>
  ),
  amex: (
    <G>
      <Rect width={36} height={24} rx={3} fill="#016fd0" />
      {letters(
        '#ffffff',
        'M4.5 15.5l2.7-7h.6l2.7 7M5.6 13.2h3.8M12.5 15.5v-7l3 4.5 3-4.5v7M26 8.5h-4.5v7H26M21.5 12h4M27.5 8.5l4.5 7M32 8.5l-4.5 7',
      )}
    </G>
  ),
  discover: (
    <G>
      <Path d="M36 11v10a3 3 0 0 1-3 3H12c11-1.5 19-6 24-13Z" fill="#f47216" />
      {letters(
        '#231f20',
        'M3.5 8v4h.8a2 2 0 0 0 0-4ZM8 8v4M12.2 8.6c-.6-.7-2.2-.6-2.2.4 0 1.2 2.3.8 2.3 2 0 1.2-1.7 1.2-2.4.4M17 8.7a2 2 0 1 0 0 2.6M22.7 8l1.4 4 1.4-4M29.2 8H27v4h2.2M27 10h1.9M30.9 12V8h1.1a1.1 1.1 0 0 1 0 2.2h-1.1M32 10.2l1.1 1.8',
        0.9,
      )}
      <Circle cx={20} cy={10} r={2.3} fill="#f47216" />
    </G>
  ),
} satisfies Record<string, ReactNode>;

/**
 * Follows the keys of brands, so a new drawing extends the type by itself.
 */
export type CardBrandName = keyof typeof brands;

export function CardBrand({ name, width = 36 }: { name: CardBrandName; width?: number }) {
  // The height keeps the ratio of 3 to 2: a width of 54 gives 36.
  return (
    <Svg width={width} height={(width * 2) / 3} viewBox="0 0 36 24">
      <Rect x={0.5} y={0.5} width={35} height={23} rx={3} fill="#ffffff" stroke="#e3e3e3" />
      {brands[name]}
    </Svg>
  );
}
