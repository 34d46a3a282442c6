/*
 * Reports how customers manage delivery addresses, use the map and keep their billing data. Events
 * with a counterpart in the package go through namedEvent, the others through customEvent under a
 * name given here. Nearly all add the account status, read at the moment of the call.
 */
import { type BillingData } from '@crunvo/records';

import { userType } from './circumstances';
import { type Identify } from './customer';
import { customEvent, events, namedEvent } from './events';

const { billing, geo, shipping } = events;

// Delivery addresses

export const logAddShippingAddressUtility = namedEvent(
  shipping.logAddShippingAddress,
  (address: string, identify: Partial<Identify>) => ({ address, identify, ...userType() }),
);
/**
 * Unlike adding or selecting an address, an update may leave identify out.
 */
export const logUpdateShippingAddressUtility = namedEvent(
  shipping.logUpdateShippingAddress,
  (addressId: number, address: string, fields: string[], identify?: Partial<Identify>) => ({
    addressId,
    address,
    fields,
    identify,
    ...userType(),
  }),
);
export const logSelectShippingAddressUtility = namedEvent(
  shipping.logSelectShippingAddress,
  (addressId: number, address: string, identify: Partial<Identify>) => ({
    addressId,
    address,
    identify,
    ...userType(),
  }),
);

/**
 * Has no describing function, so the event goes out with its name alone.
 */
export const logAddressLookupUtility = customEvent('address_lookup');
export const logNewAddressLookupUtility = customEvent('new_address_lookup', userType);
export const logMoveToLocationUtility = customEvent('move_to_location', userType);
export const logNewAddressConfirmedUtility = customEvent('new_address_confirmed', userType);
export const logSearchAddressUtility = customEvent('search_address_click', (retry: string) => ({
  retry,
  ...userType(),
}));

// On the map

export const logUseMyLocationUtility = customEvent('use_my_location', userType);
/**
 * The order type is a constant, so this view is reported as delivery whatever the customer has
 * chosen.
 */
export const logLocalizationViewUtility = customEvent('localization_view', () => ({
  order_type: 'delivery',
  ...userType(),
}));
/**
 * userType takes no arguments, so neither does this logger, although it reports through the
 * package.
 */
export const logOutOfCoverageUtility = namedEvent(geo.logOutOfCoverage, userType);

// Invoices

export const logAddBillingInfoUtility = namedEvent(billing.logAddBillingInfo, (alias: string) => ({
  alias,
  ...userType(),
}));
export const logUpdateBillingInfoUtility = namedEvent(
  billing.logUpdateBillingInfo,
  (alias: string, fields: string[]) => ({ fields, alias, ...userType() }),
);
/**
 * Takes just the name from the billing data and reports it as the alias; the other details are not
 * sent.
 */
export const logSelectBillingInfoUtility = namedEvent(
  billing.logSelectBillingInfo,
  ({ name }: Pick<BillingData, 'name'>) => ({ alias: name, ...userType() }),
);
