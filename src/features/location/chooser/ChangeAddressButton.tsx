/*
 * Shows where an order is delivered and offers the ways to change it: a search, the position of
 * the phone, the list of saved addresses, or a tap on one of the rows. Saved addresses come from
 * the fetch, the selected one and the served location from stores. A tap on a row writes to the
 * store through useChooseAddress, which marks the new row without leaving the screen; the other
 * ways go through navigation or useDevicePosition. The route's comingFrom is passed along with
 * each navigation made here.
 */
import { type SelectedLocation } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import {
  AddressBillingItem,
  AddressBillingItemPlaceholder,
  getAddressBillingItemDataHelper,
} from '@/components/global/AddressBillingItem';
import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { RowRadio } from '@/components/global/RadioButton';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { useFetchShippingAddress } from '@/services/addresses/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getLocationText } from '@/utils/location';
import { getShouldPopOutUtility } from '@/utils/routes';

import { useChooseAddress } from '../addresses/useChooseAddress';
import { LocationUserModal } from '../permissions/LocationUserModal';
import { SearchBar } from '../placeSearch/SearchBar';
import { useDevicePosition } from './useDevicePosition';

/**
 * Looks like a field but is pressed like a button: the typing happens on NewAddressSearch. For a
 * customer from the profile canSetLocationAndShipping is false, so that a search begun there isn't
 * marked as one that may change the delivery.
 */
function AddressSearch() {
  const navigation = useNavigation();
  const { comingFrom } = useRouteParams('ChangeCatalogueAndAddress');
  return (
    <SearchBar
      onPress={() =>
        navigation.navigate('NewAddressSearch', {
          shouldPopOut: true,
          comingFrom,
          shouldGoBack: getShouldPopOutUtility(comingFrom),
          canSetLocationAndShipping: comingFrom !== 'Profile',
          method: 'POST',
        })
      }
    />
  );
}

/** The place that is served, where no saved address stands for it. */
const CurrentLocation = ({ location, onPress }: { location: SelectedLocation; onPress: () => void }) => (
  <Touchable style={styles.location} onPress={onPress}>
    <RowRadio isSelected />
    <Text style={styles.locationText} numberOfLines={1}>
      {getLocationText(location) || t('common.chooseAddress')}
    </Text>
  </Touchable>
);

/** Where the food goes, and every way to say so. */
export function ChangeAddressButton() {
  const navigation = useNavigation();
  const { comingFrom } = useRouteParams('ChangeCatalogueAndAddress');
  const { isRegistered } = useCustomer();
  // The empty default makes a running or failed fetch look like having no addresses, so the served
  // location can be shown in the meantime.
  const { data: addresses = [], isLoading } = useFetchShippingAddress();
  // Selecting just the id means that this component renders again when another address is
  // selected, not when other fields of the same one change.
  const selectedId = useShippingAddressStore((state) => state.selectedShippingAddress?.id);
  const location = useGeoStore((state) => state.selectedLocation);
  // isPermissionAsked opens the modal below, and isLocating blocks the button, so that a second
  // press can't start another search for the position.
  const { isPermissionAsked, isLocating, getLocationAndNavigate } = useDevicePosition();
  const onPressAddressItem = useChooseAddress();

  const openAddressList = () => navigation.navigate('AddressList', { comingFrom });
  // A registered customer picks from the saved addresses. Anyone else gets the map, opened at the
  // place that is served now; lat and lng are renamed to the params that the map's route takes.
  const changeLocation = ({ lat, lng }: SelectedLocation) => {
    if (isRegistered) openAddressList();
    else navigation.navigate('ChooseLocationMap', { comingFrom, latitude: lat, longitude: lng });
  };

  // The blocks below the button depend on what is known. With a location but no addresses, the
  // location stands as the one selected row, even while loading. With neither, a placeholder shows
  // during the first load and nothing after it. As soon as there are addresses, they replace both.
  // The list tests length > 0 because a bare 0 would be rendered as text outside a Text, which
  // React Native rejects.
  return (
    <View style={styles.section}>
      <LocationUserModal visible={isPermissionAsked} />
      <AddressSearch />
      <View>
        <Touchable style={styles.titleLink} onPress={openAddressList}>
          <Text style={styles.title} {...recordable}>
            {t('common.deliveryAt').toUpperCase()}
          </Text>
          <Icon name="right" size={20} color={$palette.gray3} />
        </Touchable>
        <Button
          viewStyle={styles.position}
          textStyle={styles.positionText}
          iconLeft={<Icon name="locate" size={20} color={$palette.primary} />}
          isLoading={isLocating}
          disabled={isLocating}
          onPress={getLocationAndNavigate}
        >
          {t('chooseLocationMap.useCurrentLocation')}
        </Button>
      </View>
      {!addresses.length && location && (
        <CurrentLocation location={location} onPress={() => changeLocation(location)} />
      )}
      {isLoading && !location && <AddressBillingItemPlaceholder />}
      {addresses.length > 0 && (
        <View role="radiogroup" aria-label={t('common.deliveryAt')}>
          {addresses.map((address) => (
            <AddressBillingItem
              key={address.id}
              data={{
                ...getAddressBillingItemDataHelper(address, false),
                isDefault: address.id === selectedId,
              }}
              isProfile={false}
              showMenu={false}
              onPressItem={() => onPressAddressItem(address)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The position button loses its side padding and background so that its icon lines up with the
 * title. $touchSize keeps the rows tall enough for a finger, and flex: 1 makes a long location
 * text give way to the radio and end within its line.
 */
const styles = StyleSheet.create({
  section: { gap: $space.l },
  titleLink: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: $touchSize,
  },
  title: { ...$type.subheading, color: $palette.textBlack },
  position: {
    alignSelf: 'flex-start',
    minHeight: $touchSize,
    paddingHorizontal: 0,
    backgroundColor: 'transparent',
  },
  positionText: { color: $palette.primary },
  location: { flexDirection: 'row', alignItems: 'center', gap: $space.m, minHeight: $touchSize },
  locationText: { ...$type.label, flex: 1, color: $palette.textBlack },
});
