/*
 * Lays out one product as a list of question groups, with the information as header and the
 * comment and notes as footer. Its state and actions come from useProductDetail: product fills the
 * header, while form, which may come later, brings the questions, the comment and the button.
 * Until form is there, the footer holds a placeholder or the notice of a missing store. Scrolling
 * goes both ways: the hook can send the list to a question, and the list tells which row has been
 * reached.
 */
import { type QuestionGroup } from '@crunvo/products';
import { useCallback, useRef, useState } from 'react';
import { FlatList, RefreshControl, StyleSheet, View, type ViewToken } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { NoStores } from '@/features/location/stores/NoStores';
import { useTitle } from '@/navigation/headers';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useMissingStore } from '@/services/stores/hooks';
import { $space } from '@/styles/layout';
import { getPricesByCategoryUtility } from '@/utils/products';

import { ClosedStore } from '../menuBanners/ClosedStore';
import { AddToCartButton } from './cart/AddToCartButton';
import { ProductComment } from './ProductComment';
import { ProductDetailPlaceholder } from './ProductDetailPlaceholder';
import { DeliveryNote, LegalLine } from './ProductFootnotes';
import { ProductInformation } from './ProductInformation';
import { ProductQuestionGroup } from './questions/ProductQuestionGroup';
import { UpSellModal } from './upsell/UpSellModal';
import { useProductDetail } from './useProductDetail';

/**
 * A row counts as viewed once it covers 40 percent of the list's visible area, or is wholly
 * visible. The object lives outside the component because the list refuses another one later.
 */
const viewabilityConfig = { viewAreaCoveragePercentThreshold: 40 };

/** The last question of a product that the customer has scrolled to. */
function useLastViewedRow(productId: string | undefined) {
  // The row is kept together with its product, so a row reached for one product never counts for
  // the next: that one starts at -1, which no index is below.
  const [viewed, setViewed] = useState({ productId, row: -1 });
  // A list refuses to be given another function later; each product has a list of its own.
  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken[] }) => {
      // Missing when nothing is viewable; the last known row then stays.
      const row = viewableItems.at(-1)?.index;
      if (typeof row === 'number') setViewed({ productId, row });
    },
    [productId],
  );
  return { lastViewedRow: viewed.productId === productId ? viewed.row : -1, onViewableItemsChanged };
}

/** Stands where the questions will be, unless there is no restaurant to ask for them. */
function Waiting({ isInformationKnown }: { isInformationKnown: boolean }) {
  // Without a store the placeholder would wait for nothing, so the customer gets a way to search
  // again.
  const { isStoreMissing, searchAgain } = useMissingStore();
  if (!isStoreMissing) return <ProductDetailPlaceholder isInformationKnown={isInformationKnown} />;
  return (
    <View style={styles.foot}>
      <NoStores onRetry={searchAgain} />
    </View>
  );
}

/** One product: what it is, what can be chosen about it, and the way into the cart. */
export function ProductDetail() {
  const list = useRef<FlatList<QuestionGroup>>(null);
  const { bottom } = useSafeAreaInsets();
  // The hook knows only the index. If that row hasn't been measured yet, onScrollToIndexFailed
  // goes to the end of the list instead.
  const detail = useProductDetail((index) => list.current?.scrollToIndex({ index, animated: true }));
  const { product, form, refresh, categoryReference, isLocked } = detail;
  const { lastViewedRow, onViewableItemsChanged } = useLastViewedRow(product?.productId);
  // The name from the route fills the title until the product is known.
  const { name = '' } = useRouteParams('ProductDetail');
  useTitle(product?.name ?? name);

  // The comment is closed only while adding, whereas the questions and the button follow isLocked.
  const foot = form ? (
    <View style={styles.foot}>
      <DeliveryNote />
      <ProductComment comment={detail.comment} onChange={detail.setComment} disabled={detail.isAdding} />
      <LegalLine />
    </View>
  ) : (
    <Waiting isInformationKnown={product !== undefined} />
  );

  // The list's bottom padding is the bar's height plus the safe area, so the last note can be
  // scrolled clear of the button: with an inset of 34 it is 88 + 34 = 122.
  return (
    <View style={styles.screen}>
      <ClosedStore />
      <FlatList
        // The next product starts at its top, and its questions know nothing of the last one's.
        key={product?.productId}
        ref={list}
        data={form?.renderer ?? []}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <ProductQuestionGroup
            productQuestionGroup={item}
            disabled={isLocked}
            isVisible={index <= lastViewedRow}
            category={categoryReference}
          />
        )}
        ListHeaderComponent={product && <ProductInformation product={product} isSoldOut={detail.isSoldOut} />}
        ListFooterComponent={foot}
        refreshControl={
          refresh && <RefreshControl refreshing={refresh.isRefreshing} onRefresh={refresh.refresh} />
        }
        initialNumToRender={2}
        onScrollToIndexFailed={() => list.current?.scrollToEnd()}
        showsVerticalScrollIndicator={false}
        automaticallyAdjustKeyboardInsets
        onViewableItemsChanged={onViewableItemsChanged}
        viewabilityConfig={viewabilityConfig}
        contentContainerStyle={{ paddingBottom: barHeight + bottom }}
      />
      {form && (
        <AddToCartButton
          product={form.product}
          amount={detail.amount}
          onChangeAmount={detail.setAmount}
          shouldReplace={detail.isEdited}
          addHasBenefit={detail.addHasBenefit}
          disabled={isLocked}
          isAddingToCart={detail.isAdding}
          onPress={detail.addToCart}
        />
      )}
      {product && detail.upSellProducts.length > 0 && (
        <UpSellModal
          baseProduct={product}
          upSellProducts={detail.upSellProducts}
          onPressItem={detail.goToProductDetail}
          category={categoryReference}
          previousPrice={getPricesByCategoryUtility(product.prices) ?? 0}
        />
      )}
    </View>
  );
}

/** What the way into the cart covers of the list. */
const barHeight = 88;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  foot: { gap: $space.l, padding: $space.edge, paddingTop: $space.xl },
});
