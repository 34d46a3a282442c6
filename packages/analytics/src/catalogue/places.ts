/*
 * Builds the loggers for locations, stores, vendors, shipping addresses, workflows and
 * appointments. Nested values are flattened before they are sent: a store becomes an id and a
 * name, and for Segment a pair of coordinates becomes one text. Address events use the shared
 * identifying table, since they may carry data about the user.
 */
import { event } from '../core/event';
import { type WithIdentity } from '../core/handlers';
import { fields, identifying, storeId, storeName, type WithFields, type WithStore } from './values';

/**
 * Only Segment gets the joined location, so lat 19.4 and lng -99.1 become '19.4, -99.1' there; the
 * table leaves the two numbers as they are for the other back ends.
 */
export const geo = {
  logChangeLocation: event('changeLocation', ['change_location', 'ChangeLocation', 'Change Location']),
  logFindLocation: event('findLocation', ['find_location', 'FindLocation', 'Find Location']),
  logOutOfCoverage: event('outOfCoverage', ['out_of_coverage', 'OutOfCoverage', 'Out Of Coverage']),
  logSetLocation: event<{ lat?: number; lng?: number }>(
    'setLocation',
    ['set_location', 'SetLocation', 'Set Location'],
    {
      segment: {
        without: ['lat', 'lng'],
        added: { location: ({ lat, lng }) => (lat && lng ? `${lat}, ${lng}` : 'Not available') },
      },
    },
  ),
};

/**
 * Taken from WithStore by index, so the stores of a change keep the same shape as the store of
 * every other event.
 */
type StoreName = WithStore['store'];

export const store = {
  logChangeStore: event<{ previousStore: StoreName; nextStore: StoreName }>(
    'changeStore',
    ['change_store', 'ChangeStore', 'Change Store'],
    {
      without: ['previousStore', 'nextStore'],
      added: {
        // The shared storeId and storeName readers serve events with a single store, so a change
        // needs its own four, prefixed to keep the old and new store apart. Both stores must be
        // present, as a field is read from each without a check.
        previousStoreId: ({ previousStore }) => previousStore.storeId,
        previousStoreName: ({ previousStore }) => previousStore.storeName,
        nextStoreId: ({ nextStore }) => nextStore.storeId,
        nextStoreName: ({ nextStore }) => nextStore.storeName,
      },
    },
  ),
  logSetStore: event<WithStore>('setStore', ['set_store', 'SetStore', 'Set Store'], {
    without: ['store'],
    added: { storeId, storeName },
  }),
};

export const vendor = {
  logChangeVendor: event('changeVendor', ['change_vendor', 'ChangeVendor', 'Change Vendor']),
  logSetVendor: event('setVendor', ['set_vendor', 'SetVendor', 'Set Vendor']),
};

/**
 * The update adds fields after the spread, which would replace an added inside identifying and not
 * merge with it.
 */
export const shipping = {
  logAddShippingAddress: event<WithIdentity>(
    'addShippingAddress',
    ['add_shipping_info', 'AddShippingAddress', 'Add Shipping Address'],
    identifying,
  ),
  logSelectShippingAddress: event<WithIdentity>(
    'selectShippingAddress',
    ['select_shipping_address', 'SelectShippingAddress', 'Select Shipping Address'],
    identifying,
  ),
  logUpdateShippingAddress: event<WithIdentity & WithFields>(
    'updateShippingAddress',
    ['update_shipping_info', 'UpdateShippingAddress', 'Update Shipping Address'],
    { ...identifying, added: { fields } },
  ),
};

export const workflow = {
  logSelectWorkflow: event('selectWorkflow', ['select_workflow', 'SelectWorkflow', 'Select Workflow']),
  logUpdateWorkflow: event('updateWorkflow', ['update_workflow', 'UpdateWorkflow', 'Update Workflow']),
};

/**
 * Facebook receives this as Schedule, one of its standard event names, while the other two names
 * follow the logger's own.
 */
export const booking = {
  logBookAppointment: event('bookAppointment', ['book_appointment', 'Schedule', 'Book Appointment']),
};
