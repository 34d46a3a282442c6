import { type ReactElement } from 'react';

export interface CarouselProps {
  /** Each is as wide as `cardWidth`. */
  cards: ReactElement[];
  cardWidth: number;
  /** Which one is in front. When it changes, the carousel moves there by itself. */
  index: number;
  /** The customer has swiped to another card. */
  onSnap: (index: number) => void;
}
