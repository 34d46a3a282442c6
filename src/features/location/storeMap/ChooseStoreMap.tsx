/*
 * Puts the search bar, the map and the cards of one list of restaurants on a screen. useStoreMap
 * owns the state, and gets the map's handle so that it can move the map itself. Pins, cards and
 * the search modal report to it, and its activeId decides which pin is coloured and which card is
 * in front, so the two stay in step. The first data is asked for when the map reports that it has
 * loaded.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { type MapHandle } from '@/platform/places/map';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { SearchBar } from '../placeSearch/SearchBar';
import { Map } from './Map';
import { SearcherPlaceModal } from './SearcherPlaceModal';
import { StoreCarousel } from './StoreCarousel';
import { useStoreMap } from './useStoreMap';

interface InputStoreSearcherProps {
  place: string;
  onPressSearcher: () => void;
}

/**
 * Looks like a field but only opens the modal, where the typing is done. Its text is the place
 * that the hook gives.
 */
const InputStoreSearcher = ({ place, onPressSearcher }: InputStoreSearcherProps) => (
  <View style={styles.searchBar}>
    <SearchBar text={place} hint={t('stores.searchPlaceholder')} onPress={onPressSearcher} />
  </View>
);

/** Every restaurant where an order can be picked up, on a map and on cards. */
export function ChooseStoreMap() {
  const { bottom } = useSafeAreaInsets();
  // Null until the map is mounted, so whoever uses the handle has to allow for that.
  const map = useRef<MapHandle>(null);
  const view = useStoreMap(map);
  // The same array goes to the map, the cards and the modal. The index of a card is therefore its
  // position in this list, and findIndex gives -1 while no restaurant is active, which the
  // carousel turns into the first card.
  const { stores, activeId } = view;

  return (
    <View style={styles.screen}>
      <InputStoreSearcher place={view.place} onPressSearcher={() => view.setIsSearching(true)} />
      <View style={styles.mapArea}>
        <Map
          ref={map}
          stores={stores}
          onPressMarker={view.onPressMarker}
          activeStoreId={activeId}
          initialRegion={view.startRegion}
          mapViewProps={{ onRegionChangeComplete: view.onRegionChange, onLoaded: view.getInitialData }}
        />
        {/* The cards have as much room again around them, for their shadows. */}
        <View style={[styles.cards, { bottom: bottom + $space.m }]} pointerEvents="box-none">
          <StoreCarousel
            stores={stores}
            firstIndexItem={stores.findIndex(({ storeId }) => storeId === activeId)}
            onSnapItem={view.onSnapItem}
            isFetching={view.isFetching}
            onPressStoreCarouselItem={view.onPressStoreCarouselItem}
          />
        </View>
      </View>
      <SearcherPlaceModal
        searcherPlaceModalVisibility={view.isSearching}
        onDismissSearcherPlaceModal={() => view.setIsSearching(false)}
        onPressOptionSearcher={view.onPressOptionSearcher}
        stores={stores}
        moveMapToStore={view.moveMapToStore}
      />
    </View>
  );
}

/**
 * Scrolling is off in the template, as the map needs the drags for itself and a fixed height to
 * fill.
 */
export const ChooseStoreMapScreen = () => (
  <ScreenTemplate scrollable={false}>
    <View style={styles.screen}>
      <ChooseStoreMap />
    </View>
  </ScreenTemplate>
);

/**
 * The map fills its area absolutely, and the cards lie over it at the bottom. Their layer takes no
 * touches itself, so the map can be dragged beside them.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  searchBar: { paddingVertical: $space.s, paddingHorizontal: $space.edge },
  mapArea: { flex: 1, overflow: 'hidden', backgroundColor: $palette.gray10 },
  cards: { position: 'absolute', left: 0, right: 0 },
});
