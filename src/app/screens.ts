import { type ComponentType } from 'react';

import { HomeScreen } from '@/features/catalogue/home/HomeScreen';
import { type Screens, type SharedPieces } from '@/navigation/routes';

import { later, type LaterScreen } from './later';

/** Which screen stands behind each route; `laterParts.ts` has all but the first. A route without one can't be reached. */
export const screens: Screens & Record<LaterScreen, ComponentType> = {
  Home: HomeScreen,
  CategoriesHome: later('CategoriesHome'),
  ProductsHome: later('ProductsHome'),
  ProductsSearch: later('ProductsSearch'),
  NewAddressSearch: later('NewAddressSearch'),
  AddressList: later('AddressList'),
  ChangeCatalogueAndAddress: later('ChangeCatalogueAndAddress'),
  ChooseLocationMap: later('ChooseLocationMap'),
  ProductDetail: later('ProductDetail'),
};

/** What features add around and above all screens. */
export const sharedPieces: Partial<SharedPieces> = {};
