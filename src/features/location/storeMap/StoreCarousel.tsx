/*
 * Shows the restaurants as a row of cards that snap into place, or grey shapes while there is
 * nothing to show. The parent holds the index: a snap is reported through onSnapItem, and the card
 * in front changes when a new firstIndexItem comes back. Cards beside it are drawn smaller.
 */
import { type Store } from '@crunvo/records';
import { StyleSheet, View } from 'react-native';

import { createMotion, MovingView } from '@/components/global/Moving';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { Carousel } from '@/platform/carousel';
import { $motion, $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { StoreCard } from './StoreCard';

/**
 * Used for the carousel's steps and for the cards themselves. If the two differed, cards would
 * stop off their place.
 */
const cardWidth = 320;

const CardPlaceholder = () => (
  <Placeholder style={styles.placeholderContent}>
    <PlaceholderBlock width={20} height={20} radius={$radius.small} />
    <View style={styles.placeholderLines}>
      <PlaceholderBlock width="80%" height={14} />
      <PlaceholderBlock height={14} />
      <PlaceholderBlock width="30%" height={14} />
    </View>
  </Placeholder>
);

/** One card, and the beginning of the next. */
export const StoreCarouselPlaceholder = () => (
  <View style={styles.placeholder}>
    <View style={[styles.placeholderCard, styles.first]}>
      <CardPlaceholder />
    </View>
    <View style={[styles.placeholderCard, styles.second]}>
      <CardPlaceholder />
    </View>
  </View>
);

export interface StoreCarouselProps {
  stores: Store[];
  /**
   * May be -1 when no restaurant is active.
   */
  firstIndexItem: number;
  onSnapItem: (index: number) => void;
  isFetching: boolean;
  onPressStoreCarouselItem: (store: Store) => void;
}

/** The restaurants of the map as cards, the active one in front. */
export function StoreCarousel({
  stores,
  firstIndexItem,
  onSnapItem,
  isFetching,
  onPressStoreCarouselItem,
}: StoreCarouselProps) {
  // A running search hides cards that are already there, too, so nobody chooses from a list about
  // to be replaced.
  if (!stores.length || isFetching) return <StoreCarouselPlaceholder />;
  // An index of -1 becomes 0, so the first card is in front and at full size.
  const inFront = Math.max(firstIndexItem, 0);
  return (
    <Carousel
      cardWidth={cardWidth}
      index={inFront}
      onSnap={onSnapItem}
      cards={stores.map((store, index) => (
        <MovingView
          key={`carousel-store-${store.storeId}`}
          style={[motion.card, index !== inFront && motion.aside]}
        >
          <StoreCard store={store} onPressStoreCarouselItem={onPressStoreCarouselItem} />
        </MovingView>
      ))}
    />
  );
}

/**
 * Scaling draws a card of 320 at 288 but leaves its place in the row at 320, so the snapping isn't
 * affected. Only the transform is animated when a card comes to the front.
 */
const motion = createMotion({
  card: {
    width: cardWidth,
    paddingVertical: $space.m,
    transitionProperty: 'transform',
    transitionDuration: $motion.change,
  },
  aside: { transform: [{ scale: 0.9 }] },
});

/**
 * The first shape has 80% of the width and the second the rest after the gap, where whatever
 * doesn't fit is cut off.
 */
const styles = StyleSheet.create({
  placeholder: { flexDirection: 'row', gap: $space.s, paddingVertical: $space.m },
  placeholderCard: {
    overflow: 'hidden',
    padding: $space.m,
    borderRadius: 4,
    backgroundColor: $palette.white,
  },
  first: { width: '80%' },
  second: { flex: 1 },
  placeholderContent: { flexDirection: 'row', gap: $space.m },
  placeholderLines: { flex: 1, gap: $space.s },
});
