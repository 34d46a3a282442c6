/*
 * A modal with two ways to find a restaurant: searching for a place, which is passed to
 * onPressOptionSearcher, or taking the nearest one with the button at the bottom. The row for
 * finding on the map merely closes the modal, since the map lies behind it. Whether it is visible
 * is up to the parent, so each way out goes through a callback.
 */
import { type Store } from '@crunvo/records';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Button } from '@/components/global/Button';
import { CustomModal } from '@/components/global/CustomModal';
import { HeaderScreen } from '@/components/global/HeaderScreen';
import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { FindOnMap } from '../placeSearch/FindOnMap';
import { PlaceSearch, type PlaceSearchProps } from '../placeSearch/PlaceSearch';

export interface SearcherPlaceModalProps {
  searcherPlaceModalVisibility: boolean;
  onDismissSearcherPlaceModal: () => void;
  /**
   * Shares its type with PlaceSearch, which calls it directly. The modal doesn't close itself
   * after a choice, so the parent has to do that.
   */
  onPressOptionSearcher: PlaceSearchProps['onChoose'];
  /** Those listed on the map. */
  stores?: Store[];
  moveMapToStore?: (store: Store) => void;
}

/** Finds the part of the map where the customer would like to pick up, or takes the nearest restaurant. */
export function SearcherPlaceModal({
  searcherPlaceModalVisibility,
  onDismissSearcherPlaceModal,
  onPressOptionSearcher,
  stores = [],
  moveMapToStore,
}: SearcherPlaceModalProps) {
  const chooseNearestStoreHandler = () => {
    // Takes the first entry and compares no distances, so the list has to come with the nearest
    // restaurant in front.
    const [nearest] = stores;
    // With an empty list, as before the first search has answered, the button does nothing and the
    // modal stays open.
    if (!nearest) return;
    useStoresStore.getState().setSelectedStore(nearest);
    onDismissSearcherPlaceModal();
    // The restaurant is selected already at this point, and moving the map only shows it. Without
    // the callback the choice still holds.
    moveMapToStore?.(nearest);
  };
  return (
    <CustomModal
      visible={searcherPlaceModalVisibility}
      name={t('stores.chooseRestaurant')}
      onClose={onDismissSearcherPlaceModal}
    >
      <View style={styles.page}>
        <HeaderScreen
          isModal
          primaryTitle={t('stores.chooseRestaurant')}
          onPressLeftButton={onDismissSearcherPlaceModal}
        />
        <PlaceSearch
          placeholder={t('chooseLocationMap.searchLocation')}
          firstRow={<FindOnMap onPress={onDismissSearcherPlaceModal} />}
          onChoose={onPressOptionSearcher}
        />
        <SafeAreaView edges={['bottom']}>
          <Button
            viewStyle={styles.nearest}
            textStyle={styles.nearestText}
            iconLeft={<Icon name="locate" size={20} color={$palette.red1} />}
            onPress={chooseNearestStoreHandler}
          >
            {t('stores.selectNearbyStore')}
          </Button>
        </SafeAreaView>
      </View>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: $palette.white },
  nearest: { minHeight: 54, marginVertical: $space.s, backgroundColor: 'transparent' },
  nearestText: { color: $palette.red1 },
});
