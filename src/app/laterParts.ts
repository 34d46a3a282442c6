import { type ComponentType } from 'react';

import { CategoriesHomeScreen } from '@/features/catalogue/menu/CategoriesHomeScreen';
import { ProductsHomeScreen } from '@/features/catalogue/menu/ProductsHomeScreen';
import { ProductDetailScreen } from '@/features/catalogue/product/ProductDetailScreen';
import { ProductsSearchScreen } from '@/features/catalogue/search/ProductsSearchScreen';
import { AddressListScreen } from '@/features/location/addresses/AddressList';
import { NewAddressSearchScreen } from '@/features/location/addresses/NewAddressSearch';
import { ChangeCatalogueAndAddressScreen } from '@/features/location/chooser/ChangeCatalogueAndAddressScreen';
import { ChooseLocationMapScreen } from '@/features/location/map/ChooseLocationMap';
import { type ScreenName } from '@/navigation/routes';

export { LaterHosts } from './LaterHosts';
export { OpenSheets } from './OpenSheets';

/** Every screen but the first, named inside a function, so that a build reads it when it is first opened. */
export const laterScreens = {
  CategoriesHome: () => CategoriesHomeScreen,
  ProductsHome: () => ProductsHomeScreen,
  ProductsSearch: () => ProductsSearchScreen,
  NewAddressSearch: () => NewAddressSearchScreen,
  AddressList: () => AddressListScreen,
  ChangeCatalogueAndAddress: () => ChangeCatalogueAndAddressScreen,
  ChooseLocationMap: () => ChooseLocationMapScreen,
  ProductDetail: () => ProductDetailScreen,
} satisfies Partial<Record<ScreenName, () => ComponentType>>;
