import { type ComponentType, lazy } from 'react';

import { HomeScreen } from '@/features/catalogue/home/HomeScreen';
import { type Screens, type SharedPieces } from '@/navigation/routes';

/** A screen that is read when it is first opened: no start waits for it. */
const later = <Name extends string>(
  name: Name,
  read: () => Promise<Record<Name, ComponentType>>,
): ComponentType => lazy<ComponentType>(async () => ({ default: (await read())[name] }));

/** Which screen stands behind each route. A route without one can't be reached. */
export const screens: Screens = {
  Home: HomeScreen,
  NewAddressSearch: later(
    'NewAddressSearchScreen',
    () => import('@/features/location/addresses/NewAddressSearch'),
  ),
  AddressList: later('AddressListScreen', () => import('@/features/location/addresses/AddressList')),
};

/** What features add around and above all screens. */
export const sharedPieces: Partial<SharedPieces> = {};
