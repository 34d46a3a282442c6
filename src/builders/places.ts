/*
 * Draws random geographic data: coordinates, geometries, geocoded addresses, autocomplete
 * suggestions and sector information. Larger records are put together from smaller ones through
 * `placeBuilders` itself, so a reverse geocoded address pulls in a geocode, which pulls in a
 * geometry, a viewport and in the end coordinates. Each of these is a separate draw, so the
 * corners of a viewport need not surround the location beside it.
 */
import {
  type AddressComponent,
  type AutocompleteResult,
  type Coordinates,
  type Geocode,
  type Geometry,
  type LocationSectorInfo,
  type PlusCode,
  type ReverseGeocodeAddress,
  type Viewport,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import { chooseRandom, genId, genLatitude, genLongitude, genNumber, genWords } from './utils';

/**
 * Autocomplete results pick one entry from this list; geocodes use a list of their own.
 */
const placeTypes = [
  'street_number',
  'route',
  'political',
  'neighborhood',
  'country',
  'locality',
  'postal_code',
  'administrative_area_level_1',
  'administrative_area_level_2',
  'administrative_area_level_3',
];

/**
 * Ids start at 1, so none is 0 and a truthiness check on them holds.
 */
const genNamed = () => ({ id: genNumber({ min: 1, max: 999 }), name: genWords(5) });

/** Places as Google and the coverage service describe them. */
export const placeBuilders = {
  // Takes no arguments, so a caller who needs certain values has to change the result. Each part
  // is a separate `genNamed` draw, and the zone adds its `zipCode` to one.
  genLocationSectorInfo: (): LocationSectorInfo => ({
    area: genNamed(),
    city: genNamed(),
    country: genNamed(),
    store: genNamed(),
    zone: { ...genNamed(), zipCode: genWords(5) },
  }),
  ...createBuilders(
    {
      Coordinates: ['Coordinates', (): Coordinates => ({ lat: genLatitude(), lng: genLongitude() })],
      Viewport: [
        'Viewport',
        (): Viewport => ({
          northeast: placeBuilders.buildCoordinates(),
          southwest: placeBuilders.buildCoordinates(),
        }),
      ],
      Geometry: [
        'Geometries',
        (): Geometry => ({
          location: placeBuilders.buildCoordinates(),
          location_type: chooseRandom(['ROOFTOP', 'GEOMETRIC_CENTER']),
          viewport: placeBuilders.buildViewport(),
        }),
      ],
      AddressComponent: [
        'AddressComponents',
        (): AddressComponent => ({
          long_name: genWords(7),
          short_name: genWords(4),
          types: ['street_number', 'route'],
        }),
      ],
      Geocode: [
        'Geocode',
        (): Geocode => ({
          formatted_address: genWords(5),
          place_id: genId(),
          address_components: placeBuilders.genAddressComponents(),
          geometry: placeBuilders.buildGeometry(),
          types: [chooseRandom(['establishment', 'food', 'point_of_interest', 'restaurant'])],
        }),
      ],
      PlusCode: ['PlusCode', (): PlusCode => ({ compound_code: genWords(5), global_code: genWords(3) })],
      ReverseGeocodeAddress: [
        'ReverseGeocodeAddresses',
        (): ReverseGeocodeAddress => ({
          ...placeBuilders.buildGeocode(),
          plus_code: placeBuilders.buildPlusCode(),
        }),
      ],
      AutocompleteResult: [
        'AutocompleteResult',
        (): AutocompleteResult => {
          // Made once and used twice below, so the full description and the main text report the
          // same match. Both fields hold the same array object: changing it through one shows in
          // the other.
          const matched = [{ length: genNumber(9), offset: genNumber(9) }];
          // The match and term offsets are plain random numbers from 0 to 9 and are not measured
          // on the texts beside them.
          return {
            description: genWords(5),
            matched_substrings: matched,
            place_id: genId(),
            reference: genWords(5),
            structured_formatting: {
              main_text: genWords(5),
              main_text_matched_substrings: matched,
              secondary_text: genWords(5),
            },
            terms: [{ offset: genNumber(9), value: genWords(5) }],
            types: [chooseRandom(placeTypes)],
          };
        },
      ],
    },
    9,
  ),
};
