/*
 * Puts the menu screen together and holds what its parts share. The menu data comes from one hook
 * and goes down to the grid, the tabs, the product list and the dock. The measured heights flow
 * the other way: the banners above report theirs for the hint and the header's reminder, the dock
 * reports its own so that the lists can leave room at their end. The category in front links tabs
 * and list: a tab scrolls the list, and what the list shows comes back through its callback.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Tooltip } from '@/components/global/Tooltip';
import { CONSTANTS } from '@/config/constants';
import { LocationUserModal } from '@/features/location/permissions/LocationUserModal';
import { t } from '@/i18n';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { isPlaceMissing, useGeoStore } from '@/stores/useGeoStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { ChoosePickupMode } from '../menuBanners/ChoosePickupMode';
import { ClosedStore } from '../menuBanners/ClosedStore';
import { ProductAddedModal } from '../productAdded/ProductAddedModal';
import { CategoriesHomeList } from './CategoriesHomeList';
import { HorizontalCategoriesMenu } from './HorizontalCategoriesMenu';
import { MenuDock } from './MenuDock';
import { CategoriesHomeListPlaceHolder, ProductsByCategoryListPlaceholder } from './MenuPlaceholders';
import { MenuState } from './MenuState';
import { ProductsByCategoryList } from './ProductsByCategoryList';
import { useCategoryInFront } from './useCategoryInFront';
import { useCategoryLink } from './useCategoryLink';
import { useMenu } from './useMenu';
import { useMenuHeader } from './useMenuHeader';
import { useMenuLayout } from './useMenuLayout';
import { useMenuVisit } from './useMenuVisit';

/**
 * Read once when the module loads; the screen ends this kind of link below.
 */
const { MENU_DEEP_LINK } = CONSTANTS.DEEP_LINK_COLLECTIONS;

/**
 * A top of 0 means that nothing lies between header and menu, so a tail can point up at the
 * button; otherwise the button's icon stands in the hint.
 */
interface LayoutHintProps {
  /** What stands between the header and the menu stays free. */
  top: number;
  onGone: () => void;
}

/** Points at the button of the header that it talks about, or shows it where something lies between the two. */
const LayoutHint = ({ top, onGone }: LayoutHintProps) => (
  <Tooltip
    text={t('common.categoriesTooltip')}
    showTime={6000}
    onGone={onGone}
    leftIcon={top > 0 && <Icon name="rows" color={$palette.white} />}
    tailTooltipComponent={top === 0 && <View style={styles.tail} />}
    customContainerStyle={[styles.hint, { top: top + $space.s }]}
    customContentStyle={styles.bubble}
  />
);

/** The menu of the restaurant, as the customer likes to see it, and all that may lie over it. */
export function CategoriesHome() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const menu = useMenu();
  // As long as isGrid is undefined, neither menu nor placeholder is drawn and the header button
  // does nothing, so no layout flashes up only to be replaced.
  const { isGrid, isHintWanted, endHint, toggle } = useMenuLayout();
  // Undefined until the banners are measured. 0 is a real result, with no banner showing, so the
  // hint below tests for undefined and not for a falsy value.
  const [menuTop, setMenuTop] = useState<number>();
  const [bottomSpace, setBottomSpace] = useState(0);
  // The selector gives a boolean-like answer from the store, which the modal at the end combines
  // with focus: a screen that lies under another one must not open it.
  const isPlaceWanted = useGeoStore(isPlaceMissing);
  const { list, activeCategoryIndex, setActiveCategoryIndex, scrollTo, see, byHand } = useCategoryInFront(
    menu.categories,
  );

  useMenuVisit(menu.isFetching);
  const isReminding = useMenuHeader({
    onPressRightButton: isGrid === undefined ? undefined : toggle,
    rightImage: <Icon name={isGrid ? 'rows' : 'grid'} />,
    rightLabel: t(isGrid ? 'spoken.showProducts' : 'spoken.showCategories'),
    reminderDistance: menuTop,
  });

  useDeepLinkEnd(MENU_DEEP_LINK, menu.refresh);
  // Only the list of products can scroll to a category. In the grid, or before the layout is
  // known, the link gets no way to scroll.
  useCategoryLink(menu, isGrid === false ? scrollTo : undefined);

  return (
    <View style={styles.screen}>
      <View onLayout={({ nativeEvent }) => setMenuTop(nativeEvent.layout.height)}>
        <ClosedStore />
        <ChoosePickupMode />
      </View>
      {isGrid !== undefined && (
        <View style={styles.screen}>
          <MenuState
            menu={menu}
            bottomSpace={bottomSpace}
            placeholder={isGrid ? <CategoriesHomeListPlaceHolder /> : <ProductsByCategoryListPlaceholder />}
          >
            {isGrid ? (
              <CategoriesHomeList
                menu={menu}
                bottomSpace={bottomSpace}
                setActiveCategoryIndex={setActiveCategoryIndex}
              />
            ) : (
              <>
                <HorizontalCategoriesMenu
                  menu={menu}
                  activeCategoryIndex={activeCategoryIndex}
                  onSelectCategoryIndex={scrollTo}
                />
                <View style={styles.screen} {...byHand}>
                  <ProductsByCategoryList ref={list} menu={menu} bottomSpace={bottomSpace} onSee={see} />
                </View>
              </>
            )}
          </MenuState>
        </View>
      )}
      {isHintWanted && !isReminding && menuTop !== undefined && <LayoutHint top={menuTop} onGone={endHint} />}
      <MenuDock menu={menu} onResize={setBottomSpace} />
      <ProductAddedModal />
      <LocationUserModal visible={isFocused && isPlaceWanted} onClose={() => navigation.navigate('Home')} />
    </View>
  );
}

/**
 * The tail is a turned square in the bubble's colour. Its centre lies 1 below the top edge (-6 +
 * 14 / 2) and half its diagonal is about 10, so a point of about 9 looks out on top.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  hint: { right: $space.s, maxWidth: 260 },
  bubble: { backgroundColor: $palette.black2 },
  tail: {
    position: 'absolute',
    top: -6,
    right: $space.l,
    width: 14,
    height: 14,
    transform: [{ rotate: '45deg' }],
    backgroundColor: $palette.black2,
  },
});
