import { type ComponentType, createElement } from 'react';

import { HomeScreen } from '@/features/catalogue/home/HomeScreen';
import { CategoriesHomeScreen } from '@/features/catalogue/menu/CategoriesHomeScreen';
import { ProductsHomeScreen } from '@/features/catalogue/menu/ProductsHomeScreen';
import { ProductDetailScreen } from '@/features/catalogue/product/ProductDetailScreen';
import { ProductsSearchScreen } from '@/features/catalogue/search/ProductsSearchScreen';
import { AddressListScreen } from '@/features/location/addresses/AddressList';
import { NewAddressSearchScreen } from '@/features/location/addresses/NewAddressSearch';
import { ChangeCatalogueAndAddressScreen } from '@/features/location/chooser/ChangeCatalogueAndAddressScreen';
import { ChooseLocationMapScreen } from '@/features/location/map/ChooseLocationMap';
import { type Screens, type SharedPieces } from '@/navigation/routes';

/** Names a screen inside a function, so that a build reads it when it is first opened: no start waits for it. */
const later = (getScreen: () => ComponentType): ComponentType =>
  function Screen() {
    return createElement(getScreen());
  };

/** Which screen stands behind each route. A route without one can't be reached. */
export const screens: Screens = {
  Home: HomeScreen,
  CategoriesHome: later(() => CategoriesHomeScreen),
  ProductsHome: later(() => ProductsHomeScreen),
  ProductsSearch: later(() => ProductsSearchScreen),
  NewAddressSearch: later(() => NewAddressSearchScreen),
  AddressList: later(() => AddressListScreen),
  ChangeCatalogueAndAddress: later(() => ChangeCatalogueAndAddressScreen),
  ChooseLocationMap: later(() => ChooseLocationMapScreen),
  ProductDetail: later(() => ProductDetailScreen),
};

/** What features add around and above all screens. */
export const sharedPieces: Partial<SharedPieces> = {};
