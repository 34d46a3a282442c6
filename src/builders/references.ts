/*
 * Draws random catalogues, vendors, countries and currencies, the records that others point to.
 * Stores take their vendor and catalogues from here, and a country takes its currency from the
 * currency builders.
 */
import {
  type Catalogue,
  type CatalogueName,
  type Country,
  type CountryCode,
  type CountryCurrency,
  type Vendor,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import { imageBuilders } from './images';
import {
  chooseRandom,
  countriesCodes,
  genBiasBoolean,
  genCommerceWord,
  genCompanyName,
  genItems,
  genName,
  genNumber,
  genNumericText,
  genSymbol,
  genWord,
  shuffle,
} from './utils';

const buildCatalogue = (given: Partial<Catalogue> = {}): Catalogue => ({
  catalogueId: genNumericText(200),
  name: genCommerceWord() as CatalogueName,
  friendlyName: genCompanyName(),
  active: genBiasBoolean(0.5),
  ...given,
});

export const catalogueBuilders = {
  buildCatalogue,
  /** The first ones are named as customers know the services. */
  genCatalogues(count?: number): Catalogue[] {
    // Shuffled once per call, so either name may come first but neither comes twice from this
    // list.
    const names = shuffle<string>(['A domicilio', 'Pick-up']) as CatalogueName[];
    return genItems((index) => {
      const name = names[index];
      // From the third catalogue on `name` is undefined, and so is the argument, which leaves the
      // random name in place. Passing `{ name: undefined }` would overwrite it with nothing.
      return buildCatalogue(name && { name });
    }, count);
  },
};

/**
 * Kept apart so that the country builder can call it; its builders are also offered through
 * `countryBuilders`.
 */
const currencyBuilders = createBuilders({
  CountryCurrency: [
    'CountryCurrencies',
    (): CountryCurrency => ({
      id: genNumber(999),
      name: chooseRandom(['USD', 'EUR', 'CHL']),
      sign: genSymbol(),
      external_id: genNumericText(999),
    }),
  ],
});

export const vendorBuilders = createBuilders({
  Vendor: [
    'Vendors',
    (): Vendor => ({
      id: genNumericText(999),
      name: genCompanyName(),
      description: genWord(),
      images: imageBuilders.genCDNImages(undefined, { query: 'brand' }),
      maxPurchaseValue: 0,
      sponsored: genBiasBoolean(0.5),
      active: genBiasBoolean(0.5),
    }),
  ],
});

/**
 * Code, name and currency are separate draws and need not belong to the same country.
 */
export const countryBuilders = {
  countriesCodes,
  ...createBuilders({
    Country: [
      'Countries',
      (): Country => ({
        id: genNumber(999),
        code: chooseRandom(countriesCodes) as CountryCode,
        name: genName(),
        currency: currencyBuilders.buildCountryCurrency(),
      }),
    ],
  }),
  ...currencyBuilders,
};
