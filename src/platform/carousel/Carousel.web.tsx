/*
 * Shows a row of cards in the browser as a scrolling element with CSS snapping. Each scroll event
 * restarts a timer; when it runs out, the scroll position is turned into a card, and a new one is
 * told through `onSnap`. Refs remember whether code or the customer moves the row, so that a pause
 * within a scroll by code doesn't count as a swipe.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';

import { type CarouselProps } from './types';

/** In milliseconds: a browser doesn't say when a row of cards has come to rest. */
const pause = 150;

/** Cards in a row, of which one comes to rest in the middle. */
export function Carousel({ cards, cardWidth, index, onSnap }: CarouselProps) {
  const row = useRef<HTMLDivElement>(null);
  /** Where it rests, or is going to. */
  const resting = useRef(index);
  const isMovedByCode = useRef(false);
  const isTouched = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    // Set before the browser paints, so the row doesn't flash at the first card. A new width moves
    // the cards: index 2 rests at 600 with cards of 300, but at 640 with cards of 320.
    if (row.current) row.current.scrollLeft = resting.current * cardWidth;
    return () => clearTimeout(timer.current);
  }, [cardWidth]);

  useEffect(() => {
    // After a swipe the parent hands back the index it got from `onSnap`, and the row is already
    // there.
    if (resting.current === index) return;
    resting.current = index;
    isMovedByCode.current = true;
    row.current?.scrollTo({ left: index * cardWidth, behavior: 'smooth' });
  }, [index, cardWidth]);

  const settle = () => {
    // A finger that holds still ends the scroll events too; the card is chosen after it lifts.
    if (!row.current || isTouched.current) return;
    const next = Math.round(row.current.scrollLeft / cardWidth);
    // Arrival ends the move by code. Until then other positions are passed over.
    if (next === resting.current) isMovedByCode.current = false;
    else if (!isMovedByCode.current) {
      resting.current = next;
      onSnap(next);
    }
  };
  const settleSoon = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(settle, pause);
  };
  const take = () => {
    // The customer takes over from a move by code, so wherever the row stops now is reported.
    isMovedByCode.current = false;
  };

  return (
    <div
      ref={row}
      onScroll={settleSoon}
      onWheel={take}
      onKeyDown={take}
      onTouchStart={() => {
        take();
        isTouched.current = true;
      }}
      onTouchEnd={() => {
        isTouched.current = false;
        settleSoon();
      }}
      onTouchCancel={() => {
        isTouched.current = false;
        settleSoon();
      }}
      style={{ ...styles.row, paddingInline: `calc(50% - ${cardWidth / 2}px)` }}
    >
      {cards.map((card, position) => (
        <div key={card.key ?? position} style={{ ...styles.card, width: cardWidth }}>
          {card}
        </div>
      ))}
    </div>
  );
}

const styles = {
  row: {
    display: 'flex',
    overflowX: 'auto',
    overscrollBehavior: 'contain',
    scrollSnapType: 'x mandatory',
    scrollbarWidth: 'none',
  },
  card: { flexShrink: 0, display: 'flex', flexDirection: 'column', scrollSnapAlign: 'center' },
} as const;
