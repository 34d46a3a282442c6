/*
 * Shows cards in a native horizontal list that snaps from card to card. The parent holds the
 * index: a change of it scrolls the list, and a swipe that ends on another card goes back to the
 * parent through `onSnap`. The ref `resting` stands between both ways, so that neither a scroll by
 * code nor the parent's answer to a swipe sets off the other.
 */
import { useEffect, useRef, useState } from 'react';
import { FlatList, useWindowDimensions } from 'react-native';

import { type CarouselProps } from './types';

/** Cards in a row, of which one comes to rest in the middle. */
export function Carousel({ cards, cardWidth, index, onSnap }: CarouselProps) {
  const { width } = useWindowDimensions();
  const list = useRef<FlatList>(null);
  // Stays at the index of the first render; later ones move the list through the effect below.
  const [first] = useState(index);
  /** Where it rests, or is going to. */
  const resting = useRef(index);

  useEffect(() => {
    if (resting.current === index) return;
    resting.current = index;
    list.current?.scrollToOffset({ offset: index * cardWidth });
  }, [index, cardWidth]);

  const settle = (offset: number) => {
    // A scroll may end beyond the row: with 3 cards of 300, an offset of 640 gives 2, and 780
    // would give 3 but is held at 2.
    const next = Math.min(Math.max(Math.round(offset / cardWidth), 0), cards.length - 1);
    if (next === resting.current) return;
    resting.current = next;
    onSnap(next);
  };

  return (
    <FlatList
      ref={list}
      horizontal
      data={cards}
      keyExtractor={({ key }, position) => key ?? String(position)}
      renderItem={({ item }) => item}
      getItemLayout={(_cards, position) => ({
        length: cardWidth,
        offset: cardWidth * position,
        index: position,
      })}
      initialScrollIndex={first}
      contentContainerStyle={{ paddingHorizontal: (width - cardWidth) / 2 }}
      snapToInterval={cardWidth}
      disableIntervalMomentum
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      onMomentumScrollEnd={({ nativeEvent }) => settle(nativeEvent.contentOffset.x)}
    />
  );
}
