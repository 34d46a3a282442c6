/*
 * Holds the countries and the tables that lead from a country's code to its ids, map centre,
 * default place and invoicing rules. Each table is a `Record` over `CountryCode`, so a new code
 * doesn't compile until every table has an entry for it. The `Country` objects are constants of
 * their own without that check. Two small builders fill in what repeats, so that the entries state
 * only what differs.
 */
import {
  type BaseField,
  type Country,
  type CountryCode,
  type InvoiceSettings,
  type ZipCodeField,
} from '@crunvo/records';

/**
 * The only one of the five with a `currency`; whoever reads that field must expect undefined for
 * the others.
 */
export const ECUADOR: Country = {
  id: 1,
  name: 'ECUADOR',
  code: 'EC',
  currency: { external_id: '1', id: 7, name: 'DOLAR', sign: '$' },
};
export const VENEZUELA: Country = { id: 2, name: 'VENEZUELA', code: 'VE' };
export const COLOMBIA: Country = { id: 3, name: 'COLOMBIA', code: 'CO' };
export const CHILE: Country = { id: 4, name: 'CHILE', code: 'CL' };
export const ARGENTINA: Country = { id: 5, name: 'ARGENTINA', code: 'AR' };

/** The ids with which the app asks for a country's menu and restaurants. */
export interface AppParametersIds {
  channelDelivery: number;
  channelPickUp: number;
  channelPickUpDrive: number;
  channelPickUpInStore: number;
  vendorId: string;
}

/**
 * Pick-up and pick-up in store are both channel 3, so the number alone doesn't lead back to one of
 * them.
 */
const idsOfVendor = (vendorId: string): AppParametersIds => ({
  channelDelivery: 1,
  channelPickUp: 3,
  channelPickUpDrive: 4,
  channelPickUpInStore: 3,
  vendorId,
});

/**
 * Vendor ids are not country ids: Colombia is country 3 with vendor '4', Venezuela country 2 with
 * vendor '34'.
 */
export const appParametersIdsByCountry: Record<CountryCode, AppParametersIds> = {
  EC: idsOfVendor('1'),
  CO: idsOfVendor('4'),
  CL: idsOfVendor('7'),
  AR: idsOfVendor('10'),
  VE: idsOfVendor('34'),
};

/** Where a map centres when no point is given. */
export const DEFAULT_CAPITAL_COUNTRIES_COORDINATES: Record<CountryCode, { lat: number; lng: number }> = {
  EC: { lat: -0.182259, lng: -78.484441 },
  CL: { lat: -33.44, lng: -70.6667 },
  CO: { lat: 4.5, lng: -74 },
  AR: { lat: -34.6, lng: -58.4444 },
  VE: { lat: 8.25, lng: -66.5 },
};

export interface DefaultLocation {
  city: BaseField;
  sector: BaseField;
  zone: ZipCodeField;
}

/**
 * City, sector and zone get the same name and the id 1 in every country, so these ids don't tell
 * one default place from another.
 */
const locationOf = (name: string, zipCode: string): DefaultLocation => ({
  city: { id: 1, name },
  sector: { id: 1, name },
  zone: { id: 1, name, zipCode },
});

/** What the app attaches to a point that only the device's geocoder knows, and to an anonymous address. */
export const DEFAULT_LOCATIONS: Record<CountryCode, DefaultLocation> = {
  EC: locationOf('Guayaquil', '090101'),
  CO: locationOf('Bogota', '110111'),
  AR: locationOf('Buenos Aires', 'B1406'),
  CL: locationOf('Santiago de Chile', '1030000'),
  VE: locationOf('Caracas', '1000'),
};

/** Used while the vendor's own invoicing settings are not available. */
export const DEFAULT_INVOICE_SETTINGS: Record<CountryCode, InvoiceSettings> = {
  EC: { allowInvoicing: true, showBusinessInvoicing: false, allowEndConsumerInvoicing: false },
  CO: { allowInvoicing: true, showBusinessInvoicing: false, allowEndConsumerInvoicing: false },
  CL: { allowInvoicing: false, showBusinessInvoicing: true, allowEndConsumerInvoicing: false },
  AR: { allowInvoicing: false, showBusinessInvoicing: false, allowEndConsumerInvoicing: false },
  VE: { allowInvoicing: true, showBusinessInvoicing: false, allowEndConsumerInvoicing: true },
};
