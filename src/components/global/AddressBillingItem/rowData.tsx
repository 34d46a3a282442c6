/*
 * Turns two kinds of record, addresses and billing data, into the one shape that a row draws. The
 * row therefore needs no knowledge of where its texts or icon come from. Both converters take
 * `isProfile` and hand it down to the same icon builder.
 */
import { type Address, type BillingData } from '@crunvo/records';
import { type ReactElement } from 'react';

import { CONSTANTS } from '@/config/constants';
import { $palette } from '@/styles/palette';
import { getShippingAddressNicknameUtility } from '@/utils/customers';

import { Icon, type IconName } from '../Icon';

export interface AddressBillingItemData {
  /**
   * Handed back by the row's edit and delete callbacks, so it has to be the record's own id.
   */
  id: number;
  title: string;
  subTitle: string;
  icon: ReactElement;
  /** The row's radio button is filled. */
  isDefault: boolean;
}

const { HOME, WORK } = CONSTANTS.SHIPPING_ADDRESS_REFERENCE;
/**
 * Keyed by the nickname as it is stored. One that isn't listed here finds nothing and falls back
 * to the pin.
 */
const addressIcons: Record<string, IconName> = { [HOME]: 'home', [WORK]: 'work' };

/** In the profile a row's icon is larger and red: there it is all that tells the rows apart. */
const getRowIcon = (name: IconName, isProfile: boolean) =>
  isProfile ? <Icon name={name} size={28} color={$palette.red1} /> : <Icon name={name} size={20} />;

export const getIconAddressByTypeHelper = (nickname: string, isProfile = false): ReactElement =>
  getRowIcon(addressIcons[nickname] ?? 'pin', isProfile);

/**
 * The title is the nickname after conversion, while the icon is looked up by the raw one; a
 * converted title would miss the table.
 */
export const getAddressBillingItemDataHelper = (
  address: Address,
  isProfile = false,
): AddressBillingItemData => ({
  id: address.id,
  title: getShippingAddressNicknameUtility(address.nickname),
  subTitle: address.mainStreet,
  icon: getIconAddressByTypeHelper(address.nickname, isProfile),
  isDefault: address.default,
});

export const getAddressBillingItemDataUtility = (
  billing: BillingData,
  isProfile = false,
): AddressBillingItemData => ({
  id: billing.id,
  title: billing.name,
  subTitle: billing.document,
  icon: getRowIcon('billing', isProfile),
  isDefault: billing.default,
});
