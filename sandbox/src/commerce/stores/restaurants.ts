import {
  type CountryCode,
  type LocationSectorInfo,
  type NumericText,
  type ShippingCost,
  type Store as Restaurant,
} from '@crunvo/records';

import { type Section, type Store } from '../../store';
import { countryCodes, findMarket, type Market, markets, roundTo } from '../countries';
import { offsetOf } from '../localTime';
import { type Area, areaAround, distanceBetween, isInside, type Point } from './geography';
import { isWithinHours } from './openingHours';
import { restaurantSeeds, schedulesOf, servicesOf } from './seeds';

interface Entry {
  market: Market;
  city: { id: number; name: string };
  zipCode: string;
  at: Point;
  area: Area;
  isClosedAtFirst: boolean;
  /** What never changes of the record; `read` adds what depends on the moment and the reader. */
  record: Omit<Restaurant, 'distance' | 'isOpen' | 'timezone'>;
}

const polygonOf = (area: Area) => {
  const corners = area.map(({ lat, lng }) => [roundTo(lng, 6), roundTo(lat, 6)]);
  return { type: 'Polygon', coordinates: [[...corners, corners[0]]] };
};

function buildCountry(code: CountryCode): Entry[] {
  const market = markets[code];
  const { country, vendorId } = market;
  const cities = Object.entries(restaurantSeeds[code]);
  return cities
    .flatMap(([name, seeds], index) =>
      seeds.map((seed) => ({ seed, city: { id: Number(vendorId) * 10 + index + 1, name } })),
    )
    .map(({ seed, city }, index) => {
      const at = { lat: seed.at[0], lng: seed.at[1] };
      return {
        market,
        city,
        zipCode: seed.zipCode,
        at,
        area: areaAround(at, seed.reach),
        isClosedAtFirst: seed.isClosed === true,
        record: {
          storeId: Number(vendorId) * 100 + index + 1,
          storeName: seed.name,
          address: seed.address,
          latitude: at.lat,
          longitude: at.lng,
          schedules: schedulesOf(seed.week),
          cookTime: String(seed.cookTime),
          delivery: {
            deliveryTimeUnit: 'min',
            deliveryTimeValue: String(seed.cookTime + 20),
            express: false,
            freeDelivery: false,
          },
          minOrderAmount: market.minOrderAmount,
          maxOrderAmount: seed.maxOrderAmount ?? 0,
          vendor: {
            id: vendorId,
            maxPurchaseValue: market.maxPurchaseValue,
            name: 'Crunvo',
            description: '',
            images: [],
            sponsored: false,
            active: true,
          },
          tips: market.tips.map((value, position) => ({ value, selected: position === 1 })),
          enableTips: true,
          services: servicesOf(seed.services),
          city: { id: String(city.id), name: city.name, active: true },
          country: { id: String(country.id), name: country.name, active: true },
          isDefault: index === 0,
          polygons: null,
          coverage: true,
          images: [],
          description: null,
          orderSymbol: market.currencySymbol,
          minOrderSymbol: market.currencySymbol,
          sponsored: false,
          outOfService: false,
          active: true,
        },
      };
    });
}

const entries = countryCodes.flatMap(buildCountry);

export interface Reader {
  /** The service that is asked about: "1" delivery, "3" pick-up. Without one, any service counts. */
  catalogueId?: NumericText;
  /** Where the customer is: from there `distance` is measured. */
  point?: Point;
  withPolygons?: boolean;
}

/** The restaurants of all countries: who serves a place, who is open, and what the delivery costs. */
export class Restaurants {
  /** Open or closed by hand, whatever the hours say; by store id. */
  private readonly steered: Section<Record<string, boolean>>;

  constructor(private readonly store: Store) {
    this.steered = store.section('steeredRestaurants', () =>
      Object.fromEntries(
        entries.filter(({ isClosedAtFirst }) => isClosedAtFirst).map(({ record }) => [record.storeId, false]),
      ),
    );
  }

  /** The restaurants of a vendor, or of all, as they stand now; the nearest first when a point is given. */
  list(vendorId: NumericText | undefined, reader: Reader = {}): Restaurant[] {
    return entries
      .filter(({ market }) => vendorId === undefined || market.vendorId === vendorId)
      .map((entry) => this.read(entry, reader))
      .sort((one, other) => one.distance - other.distance);
  }

  /** A restaurant as it stands now. */
  byId(storeId: number | NumericText, reader: Reader = {}): Restaurant | undefined {
    const entry = findEntry(storeId);
    return entry && this.read(entry, reader);
  }

  /** Whether it takes orders of a service at a moment, now or later. */
  isOpenAt(storeId: number | NumericText, catalogueId?: NumericText, at = new Date()): boolean {
    const entry = findEntry(storeId);
    if (!entry) return false;
    const timezone = offsetOf(entry.market.timeZone, at);
    return (
      this.steered.value[entry.record.storeId] ??
      isWithinHours({ schedules: entry.record.schedules, timezone }, catalogueId, at)
    );
  }

  /** Opens or closes a restaurant whatever its hours say; undefined gives it back to its hours. */
  steer(storeId: number, isOpen: boolean | undefined): void {
    if (isOpen === undefined) delete this.steered.value[storeId];
    else this.steered.value[storeId] = isOpen;
    this.store.save();
  }

  isSteered(storeId: number): boolean {
    return storeId in this.steered.value;
  }

  /** Whether a restaurant delivers to a point. */
  delivers(storeId: number | NumericText, point: Point): boolean {
    const entry = findEntry(storeId);
    return entry !== undefined && isInside(entry.area, point);
  }

  /** Who delivers to a point: the nearest one first. Empty where nobody does. */
  serving(vendorId: NumericText, reader: Reader & { point: Point }): Restaurant[] {
    return this.list(vendorId, reader).filter(({ storeId }) => this.delivers(storeId, reader.point));
  }

  /** What covers a point. Where nobody delivers, only the country is known. */
  coverageOf(vendorId: NumericText, point: Point): LocationSectorInfo {
    const country = findMarket(vendorId)?.country;
    const entry = findEntry(this.serving(vendorId, { point })[0]?.storeId);
    const covered = { country: country && { id: country.id, name: country.name } };
    if (!entry) return covered;
    const { storeId, storeName } = entry.record;
    const neighbourhood = { id: storeId, name: storeName.replace('Crunvo ', '') };
    return {
      ...covered,
      city: entry.city,
      zone: { ...neighbourhood, zipCode: entry.zipCode },
      area: neighbourhood,
      store: { id: storeId, name: storeName },
    };
  }

  /** What the delivery from a restaurant to a point costs, or undefined for an unknown restaurant. */
  shippingCost(storeId: number | NumericText, point: Point): ShippingCost | undefined {
    const entry = findEntry(storeId);
    if (!entry) return undefined;
    const { decimals, delivery, tax, currencySymbol } = entry.market;
    // A place that nobody serves is asked about too: it costs as much as the farthest one that is served.
    const kilometres = Math.min(distanceBetween(entry.at, point), farthestDelivery);
    const exact = delivery.base + kilometres * delivery.perKilometre;
    const total = roundTo(Math.round(exact / delivery.step) * delivery.step, decimals);
    const beforeTaxes = roundTo(total / (1 + tax / 100), 2);
    const taxTotal = roundTo(total - beforeTaxes, 2);
    return {
      total,
      netPrice: total,
      grossPrice: beforeTaxes,
      subtotalBeforeTaxes: beforeTaxes,
      taxTotal,
      taxes: [{ name: 'IVA', percentage: tax, taxBase: beforeTaxes, value: String(taxTotal) }],
      amount: 1,
      discountNetPrice: 0,
      discountTotal: 0,
      discounts: [],
      name: 'Entrega a domicilio',
      productId: Number(entry.market.vendorId) * 1000,
      symbol: currencySymbol,
    };
  }

  private read(entry: Entry, { catalogueId, point, withPolygons }: Reader): Restaurant {
    return {
      ...entry.record,
      timezone: offsetOf(entry.market.timeZone, new Date()),
      distance: point ? roundTo(distanceBetween(entry.at, point), 2) : 0,
      isOpen: this.isOpenAt(entry.record.storeId, catalogueId),
      polygons: withPolygons ? [polygonOf(entry.area)] : null,
    };
  }
}

const farthestDelivery = 15;

const findEntry = (storeId: number | NumericText | undefined) =>
  entries.find(({ record }) => String(record.storeId) === String(storeId));
