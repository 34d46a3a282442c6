import { type BaseProduct, type Category } from '@crunvo/records';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { $space } from '@/styles/layout';

import { ProductCard } from '../productCard/ProductCard';
import { cardHeight, pictureSize } from '../productCard/sizes';
import { logProductImpressions } from './logProductImpressions';

/** From one card to the next. */
const step = pictureSize.horizontal + $space.l;
/** Whoever rushes past has seen nothing. */
const glanceMs = 250;

/** The cards in view, from the first to the one after the last. */
const getSeen = (offset: number, width: number) => ({
  first: Math.max(0, Math.floor(offset / step)),
  end: Math.ceil((offset + width - $space.l) / step),
});

interface ProductsRowProps {
  category: Category;
  products: BaseProduct[];
  /** Where the customer has left the row of each category. */
  offsets: Map<number, number>;
}

/**
 * Products side by side, of which only those in view are drawn. All cards are equally large, so the row measures
 * nothing, and the menu can use it again for another category while it scrolls: each is found as it was left.
 */
export function ProductsRow({ category, products, offsets }: ProductsRowProps) {
  const id = category.categoryId;
  const row = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  const [moved, setMoved] = useState<{ id: number; offset: number }>();
  const offset = moved?.id === id ? moved.offset : (offsets.get(id) ?? 0);

  const { first, end } = getSeen(offset, width);
  // One more on both sides of a row that moves.
  const firstDrawn = Math.max(0, first - 1);
  const drawn = products.slice(firstDrawn, offset ? end + 1 : end);
  const cells = Math.ceil(width / step) + 3;
  const shownOffset = useRef(0);

  useLayoutEffect(() => {
    const left = offsets.get(id) ?? 0;
    if (left !== shownOffset.current) row.current?.scrollTo({ x: left, animated: false });
    shownOffset.current = left;
  }, [id, offsets]);

  useEffect(() => {
    const timer = setTimeout(() => logProductImpressions(products.slice(first, end)), glanceMs);
    return () => clearTimeout(timer);
  }, [products, first, end]);

  const follow = (x: number) => {
    shownOffset.current = x;
    offsets.set(id, x);
    // Drawn anew only when another card comes.
    const next = getSeen(x, width);
    if (next.first !== first || next.end !== end || !offset !== !x) setMoved({ id, offset: x });
  };

  return (
    <ScrollView
      ref={row}
      horizontal
      persistentScrollbar
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      style={styles.row}
    >
      <View style={{ width: products.length * step + $space.l }}>
        {drawn.map((product, position) => {
          const index = firstDrawn + position;
          return (
            <View key={index % cells} style={[styles.cell, { left: $space.l + index * step }]}>
              <ProductCard product={product} category={category} look="horizontal" />
            </View>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, height: cardHeight.horizontal },
  cell: { position: 'absolute' },
});
