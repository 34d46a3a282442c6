/** Digits carried as text ("123"): compared as text, converted only where a number is needed. */
export type NumericText = string;

/** An ISO 8601 date and time. */
export type IsoDate = string;

/** A named reference to another record: a city, a sector, an area, a store. */
export interface BaseField {
  id: number;
  name: string;
}

/** The zone of a location. */
export interface ZipCodeField extends BaseField {
  zipCode: string;
}

export interface CountryRef {
  id: number;
  name?: string;
}

export type CountryCode = 'EC' | 'VE' | 'CO' | 'CL' | 'AR';

export interface CountryCurrency {
  id: number;
  name: string;
  sign: string;
  external_id: NumericText;
}

/** A country of service. */
export interface Country {
  id: number;
  code: CountryCode;
  name: string;
  currency?: CountryCurrency;
}

export type CatalogueName = 'DELIVERY' | 'PICKUP_TO_GO' | 'PICKUP_IN_PLACE';

/** A service channel. Both pick-up services share the id "3" and differ by name. */
export interface Catalogue {
  catalogueId: NumericText;
  name: CatalogueName;
  friendlyName: string;
  active: boolean;
}

/** The brand's business unit in a country. */
export interface Vendor {
  id: NumericText;
  /** The largest order amount, used when a store names none of its own. */
  maxPurchaseValue: number;
  name?: string;
  description?: string;
  images?: CDNImage[];
  sponsored?: boolean;
  active?: boolean;
}

/** One image of the platform's media store. */
export interface CDNImage {
  bucket?: string | null;
  cloudFrontUrl?: string;
  key?: string;
  name?: string;
  url?: string;
  /** A ready address, shown in place of a resized copy. */
  image_url?: string;
}

/** One page of a longer list. The next one is `page` + 1 while `hasMorePages`. */
export interface PageReply<T> {
  data: T[];
  page: number;
  hasMorePages: boolean;
  size: number;
}
