/*
 * Shows the categories as tabs beside a search button and keeps the active one in sight. The
 * active index comes from outside: a press only reports the new index, and the scrolling of the
 * bar follows once that index arrives as a prop. In this way a tab moves into view alike after a
 * press and after the products were scrolled.
 */
import { type CategoryWithProducts } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { toSentenceCaseUtility } from '@/utils/texts';

import { logCategoryChoice } from './logCategoryChoice';
import { type Menu } from './useMenu';

/**
 * The name is put in sentence case here, so callers pass it as it comes.
 */
interface TabProps {
  name: string;
  isActive: boolean;
  onPress: () => void;
}

const Tab = ({ name, isActive, onPress }: TabProps) => (
  <Touchable
    style={[styles.tab, isActive && styles.active]}
    role="tab"
    aria-selected={isActive}
    onPress={onPress}
  >
    <Text style={styles.text} {...recordable}>
      {toSentenceCaseUtility(name)}
    </Text>
  </Touchable>
);

/**
 * Takes the tab's own style, so it has the height and margin of a real tab at the end of the bar.
 */
const HorizontalCategoriesMenuPlaceholder = () => (
  <Placeholder style={styles.tab}>
    <PlaceholderBlock width={96} height={16} />
  </Placeholder>
);

interface HorizontalCategoriesMenuProps {
  menu: Menu;
  /** -1 marks none. */
  activeCategoryIndex: number;
  /**
   * Not called for the tab that is already active.
   */
  onSelectCategoryIndex: (index: number) => void;
}

/** The categories side by side over their products, and the way to the search. */
export function HorizontalCategoriesMenu({
  menu,
  activeCategoryIndex,
  onSelectCategoryIndex,
}: HorizontalCategoriesMenuProps) {
  const navigation = useNavigation();
  const list = useRef<FlashListRef<CategoryWithProducts>>(null);
  // Fixed at the first render, since the list needs only a starting place; later moves go through
  // the effect.
  const [firstIndex] = useState(activeCategoryIndex);
  // Remembers the last index handled. Starting at 4, the first effect finds 4 and does nothing; a
  // change to 6 scrolls there.
  const shownIndex = useRef(firstIndex);
  useEffect(() => {
    // The list begins at the first one by itself.
    if (shownIndex.current === activeCategoryIndex) return;
    // Noted even for -1. After 6, -1 and 6 again, the bar therefore scrolls back to 6, although it
    // may have been moved by hand in between.
    shownIndex.current = activeCategoryIndex;
    // No tab has this index, so the bar stays where it is.
    if (activeCategoryIndex < 0) return;
    void list.current?.scrollToIndex({ index: activeCategoryIndex, animated: true });
  }, [activeCategoryIndex]);

  const select = (category: CategoryWithProducts, index: number) => {
    // A press on the active tab neither scrolls nor counts as a choice.
    if (index === activeCategoryIndex) return;
    onSelectCategoryIndex(index);
    logCategoryChoice(category);
  };

  // The index is passed as extraData because the data stay the same when another tab becomes
  // active; without it the list could keep the old mark. An initial -1 becomes 0, as a list can't
  // begin before its first item.
  return (
    <View style={styles.bar}>
      <Touchable
        style={styles.search}
        onPress={() => navigation.navigate('ProductsSearch')}
        aria-label={t('common.searchPlaceholder')}
      >
        <Icon name="search" />
      </Touchable>
      <View style={styles.tabs} role="tablist">
        <FlashList
          ref={list}
          horizontal
          initialScrollIndex={Math.max(0, firstIndex)}
          data={menu.categories}
          extraData={activeCategoryIndex}
          keyExtractor={({ categoryId }, index) => String(categoryId ?? index)}
          renderItem={({ item, index }) => (
            <Tab
              name={item.name}
              isActive={index === activeCategoryIndex}
              onPress={() => select(item, index)}
            />
          )}
          ListFooterComponent={menu.isFetchingMore ? HorizontalCategoriesMenuPlaceholder : null}
          onEndReached={menu.loadMore}
          onEndReachedThreshold={0.3}
          showsHorizontalScrollIndicator={false}
        />
      </View>
    </View>
  );
}

/**
 * Each tab carries a transparent border of 3 that the active one only colours, so the text doesn't
 * move when the mark changes. Bar and tab share one height and must change together.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: $touchSize + $space.xs,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
    backgroundColor: $palette.white,
  },
  search: { alignItems: 'center', justifyContent: 'center', width: $touchSize + $space.s },
  tabs: { flex: 1 },
  tab: {
    justifyContent: 'center',
    height: $touchSize + $space.xs,
    marginRight: $space.xl,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  active: { borderBottomColor: $palette.red1 },
  text: { ...$type.label, color: $palette.textBlack },
});
