import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { useRouteParams } from '@/navigation/useRouteParams';
import { onBackButton } from '@/platform/backButton';
import { useCountriesStore } from '@/stores/useCountriesStore';

/** The way out. A list of products from another country is nothing to go back to. */
export function useLeave(): () => void {
  const navigation = useNavigation();
  const { comingFrom } = useRouteParams('ChangeCatalogueAndAddress');
  const countryId = useCountriesStore((state) => state.selectedCountry?.id);
  const [firstCountryId] = useState(countryId);
  const isListOutdated = comingFrom === 'ProductsHome' && countryId !== firstCountryId;

  useFocusEffect(
    useCallback(() => {
      if (!isListOutdated) return;
      return onBackButton(() => {
        navigation.navigate('CategoriesHome');
        return true;
      });
    }, [navigation, isListOutdated]),
  );

  return () => {
    // A second quick press would close the screen below, too.
    if (!navigation.isFocused()) return;
    if (isListOutdated) navigation.navigate('CategoriesHome');
    else navigation.goBack();
  };
}
