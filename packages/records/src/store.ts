import { type Catalogue, type CDNImage, type NumericText, type Vendor } from './reference';

export const scheduleDays = [
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
  'SUNDAY',
  'SPECIAL',
] as const;

export type ScheduleDay = (typeof scheduleDays)[number];

/** One opening interval, in seconds after the store's local midnight. `to` may lie past midnight. */
export interface StoreSchedule {
  day: ScheduleDay;
  from: number;
  to: number;
  catalogueId: NumericText;
}

export interface StoreDelivery {
  deliveryTimeUnit: string;
  deliveryTimeValue: NumericText;
  express?: boolean;
  freeDelivery?: boolean;
}

export interface StoreService {
  name: string;
  /** The address of its icon. */
  url: string;
  active?: boolean;
}

export interface GenericStoreLocation {
  id: string;
  name: string;
  active?: boolean;
}

export interface StoreLocation {
  lat: number;
  lon: number;
  geohash: string;
  fragment: boolean;
}

export interface StoreTip {
  value: number;
  selected: boolean;
}

/** A restaurant. */
export interface Store {
  storeId: number;
  storeName: string;
  address: string;
  latitude: number;
  longitude: number;
  /** Kilometres from the searched point. */
  distance: number;
  isOpen: boolean;
  schedules: StoreSchedule[];
  /** Three letters and an offset: "UTC-05:00". */
  timezone: string;
  /** Minutes of preparation. */
  cookTime: NumericText;
  delivery: StoreDelivery;
  minOrderAmount: number;
  /** 0 or absent: the vendor's `maxPurchaseValue` applies. */
  maxOrderAmount: number;
  vendor: Vendor;
  tips: StoreTip[];
  enableTips: boolean;
  services: StoreService[];
  city: GenericStoreLocation;
  country: GenericStoreLocation;
  /** Served when no restaurant covers the location. */
  isDefault: boolean;
  polygons?: unknown[] | null;
  coverage?: boolean;
  location?: StoreLocation;
  catalogues?: Catalogue[];
  images?: CDNImage[];
  phone?: string;
  coverUrl?: string;
  description?: string | null;
  orderSymbol?: string;
  minOrderSymbol?: string;
  minOrder?: number;
  sponsored?: boolean;
  outOfService?: boolean;
  active?: boolean;
}

/** What covers a point. It is served only when all five ids are there. */
export interface LocationSectorInfo {
  area?: { id?: number; name?: string };
  city?: { id?: number; name?: string };
  country?: { id?: number; name?: string };
  store?: { id?: number; name?: string };
  zone?: { id?: number; name?: string; zipCode?: string };
}
