import { type AutocompleteResult, type PlaceDetails } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';

import { logAddressLookupUtility, logBrazeAddressLookupUtility, logSearchAddressUtility } from '@/analytics';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { CHILE } from '@/config/countries';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { beginNewAddress } from '../newAddress';
import { FindOnMap } from '../placeSearch/FindOnMap';
import { PlaceSearch } from '../placeSearch/PlaceSearch';

/** A Chilean street needs its district: the same names return in each of them. */
function nameOnMap({ types, structured_formatting }: AutocompleteResult): string | undefined {
  // No courier finds a door by the name of its town: the map says what stands at the point.
  if (types.includes('political')) return undefined;
  const { main_text, secondary_text } = structured_formatting;
  const isChile = useCountriesStore.getState().selectedCountry?.code === CHILE.code;
  return isChile && secondary_text ? `${main_text}, ${secondary_text}` : main_text;
}

/** The map on which the customer confirms where their new address lies. */
function useAddressMap() {
  const { comingFrom } = useRouteParams('NewAddressSearch');
  const navigation = useNavigation();

  return (start?: { latitude: number; longitude: number; googlePlace?: string }) => {
    if (comingFrom === 'Checkout') {
      logAddressLookupUtility();
      logBrazeAddressLookupUtility();
    }
    navigation.navigate('ChooseLocationMap', { ...beginNewAddress(comingFrom), ...start });
  };
}

export function NewAddressSearch() {
  const navigation = useNavigation();
  const openMap = useAddressMap();

  const choose = (prediction: AutocompleteResult, details: PlaceDetails | undefined) => {
    // The map may have been opened without waiting for where the place lies.
    if (!navigation.isFocused()) return;
    logSearchAddressUtility('Confirm');
    const point = details?.geometry.location;
    // Without its point, the name would stand over another place.
    openMap(point && { latitude: point.lat, longitude: point.lng, googlePlace: nameOnMap(prediction) });
  };

  return (
    <PlaceSearch
      placeholder={t('chooseLocationMap.searchLocation')}
      autoFocus
      firstRow={<FindOnMap onPress={() => openMap()} />}
      onChoose={choose}
    />
  );
}

export const NewAddressSearchScreen = () => (
  <ScreenTemplate scrollable={false}>
    <NewAddressSearch />
  </ScreenTemplate>
);
