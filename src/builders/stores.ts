/*
 * Draws random stores together with their schedules, delivery terms, services and locations.
 * Building a store calls the smaller builders through `storeBuilders` itself and takes its vendor,
 * catalogues and images from the builders of other modules. Each field is a separate draw, so
 * related values need not agree: the store's own coordinates, for one, are not those inside
 * `location`.
 */
import {
  type GenericStoreLocation,
  scheduleDays,
  type Store,
  type StoreDelivery,
  type StoreLocation,
  type StoreSchedule,
  type StoreService,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import { imageBuilders } from './images';
import { catalogueBuilders, vendorBuilders } from './references';
import {
  chooseRandom,
  genAddress,
  genAmount,
  genBiasBoolean,
  genCompanyName,
  genId,
  genLatitude,
  genLongitude,
  genMobilPhone,
  genNumber,
  genNumericText,
  genURL,
  genWord,
} from './utils';

/**
 * Entries may call `storeBuilders` because they run only once it exists, and their written return
 * types keep TypeScript from having to infer the object from itself. The flags are weighted, not
 * fixed: a store is open and has coverage 99 times in 100, so a test that relies on either should
 * set it. Schedule days are picked with repeats, so two schedules of one store can fall on the
 * same day.
 */
export const storeBuilders = createBuilders({
  Store: [
    'Stores',
    (): Store => ({
      storeId: genNumber(999),
      storeName: genCompanyName(),
      address: genAddress(),
      latitude: genAmount(80),
      longitude: genAmount(80),
      distance: genNumber(20),
      isOpen: genBiasBoolean(0.99),
      coverage: genBiasBoolean(0.99),
      schedules: storeBuilders.genSchedules(8),
      timezone: '',
      cookTime: genNumericText(60),
      delivery: storeBuilders.buildDelivery(),
      minOrderAmount: genNumber(10),
      maxOrderAmount: genNumber(50),
      minOrder: genNumber(10),
      minOrderSymbol: '$',
      orderSymbol: '$',
      vendor: vendorBuilders.buildVendor(),
      tips: [],
      enableTips: false,
      services: storeBuilders.genServices(10),
      city: storeBuilders.buildGenericStoreLocation(),
      country: storeBuilders.buildGenericStoreLocation(),
      location: storeBuilders.buildStoreLocation(),
      isDefault: genBiasBoolean(0.1),
      active: genBiasBoolean(0.9),
      sponsored: genBiasBoolean(0.1),
      outOfService: genBiasBoolean(0.1),
      polygons: null,
      description: null,
      catalogues: catalogueBuilders.genCatalogues(),
      images: imageBuilders.genCDNImages(undefined, { query: 'store' }),
      coverUrl: genURL(),
      phone: genMobilPhone('593'),
    }),
  ],
  Schedule: [
    'Schedules',
    (): StoreSchedule => ({
      day: chooseRandom(scheduleDays),
      from: genNumber(36_000),
      to: genNumber(77_400),
      catalogueId: genNumericText(100),
    }),
  ],
  Delivery: [
    'Deliveries',
    (): StoreDelivery => ({
      deliveryTimeUnit: 'min',
      deliveryTimeValue: genNumericText(60),
      express: genBiasBoolean(0.1),
      freeDelivery: genBiasBoolean(0.1),
    }),
  ],
  Service: [
    'Services',
    (): StoreService => ({ name: genWord(), url: genURL(), active: genBiasBoolean(0.5) }),
  ],
  GenericStoreLocation: [
    'GenericStoreLocation',
    (): GenericStoreLocation => ({ id: genId(), name: genCompanyName(), active: genBiasBoolean(0.5) }),
  ],
  StoreLocation: [
    'StoreLocation',
    (): StoreLocation => ({
      lat: genLatitude(),
      lon: genLongitude(),
      geohash: '6rbhr5',
      fragment: genBiasBoolean(0.8),
    }),
  ],
});
