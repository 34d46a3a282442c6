import { moneyParameters } from '@crunvo/products';
import { type Country, type CountryCode, type NumericText, type PaymentMethodTax } from '@crunvo/records';

/** The brand's business in one country: what money, taxes and clocks are like there. */
export interface Market {
  country: Country;
  vendorId: NumericText;
  timeZone: string;
  currencySymbol: string;
  /** Decimals of the currency: 2 where there are cents, else 0. */
  decimals: number;
  /** The percentage of IVA that every price contains. */
  tax: number;
  /** Delivery: a base, an amount for each kilometre, and the step to which the cost is rounded. */
  delivery: { base: number; perKilometre: number; step: number };
  tips: number[];
  /** What paying in cash adds to an order. */
  cashTaxes: PaymentMethodTax[];
  minOrderAmount: number;
  maxPurchaseValue: number;
}

const seeds: Record<CountryCode, Omit<Market, 'currencySymbol' | 'decimals'>> = {
  EC: {
    country: {
      id: 1,
      code: 'EC',
      name: 'ECUADOR',
      currency: { id: 7, name: 'DOLAR', sign: '$', external_id: '1' },
    },
    vendorId: '1',
    timeZone: 'America/Guayaquil',
    tax: 15,
    delivery: { base: 1.25, perKilometre: 0.2, step: 0.05 },
    tips: [0.5, 1, 1.5, 2],
    cashTaxes: [],
    minOrderAmount: 4,
    maxPurchaseValue: 200,
  },
  CO: {
    country: {
      id: 3,
      code: 'CO',
      name: 'COLOMBIA',
      currency: { id: 9, name: 'PESO COLOMBIANO', sign: '$', external_id: '3' },
    },
    vendorId: '4',
    timeZone: 'America/Bogota',
    tax: 19,
    delivery: { base: 3900, perKilometre: 500, step: 100 },
    tips: [1000, 2000, 3000, 5000],
    cashTaxes: [],
    minOrderAmount: 12000,
    maxPurchaseValue: 800000,
  },
  CL: {
    country: {
      id: 4,
      code: 'CL',
      name: 'CHILE',
      currency: { id: 10, name: 'PESO CHILENO', sign: '$', external_id: '4' },
    },
    vendorId: '7',
    timeZone: 'America/Santiago',
    tax: 19,
    delivery: { base: 1490, perKilometre: 150, step: 10 },
    tips: [500, 1000, 1500, 2000],
    cashTaxes: [],
    minOrderAmount: 3000,
    maxPurchaseValue: 180000,
  },
  AR: {
    country: {
      id: 5,
      code: 'AR',
      name: 'ARGENTINA',
      currency: { id: 11, name: 'PESO ARGENTINO', sign: '$', external_id: '5' },
    },
    vendorId: '10',
    timeZone: 'America/Argentina/Buenos_Aires',
    tax: 21,
    delivery: { base: 1900, perKilometre: 250, step: 50 },
    tips: [500, 1000, 1500, 2500],
    cashTaxes: [],
    minOrderAmount: 5000,
    maxPurchaseValue: 400000,
  },
  VE: {
    country: {
      id: 2,
      code: 'VE',
      name: 'VENEZUELA',
      currency: { id: 8, name: 'REFERENCIA', sign: 'REF', external_id: '2' },
    },
    vendorId: '34',
    timeZone: 'America/Caracas',
    tax: 16,
    delivery: { base: 1.5, perKilometre: 0.25, step: 0.05 },
    tips: [0.5, 1, 2, 3],
    cashTaxes: [{ name: 'IGTF', percentage: 3 }],
    minOrderAmount: 4,
    maxPurchaseValue: 200,
  },
};

export const countryCodes = Object.keys(seeds) as CountryCode[];

export const markets = Object.fromEntries(
  countryCodes.map((code): [CountryCode, Market] => {
    const { symbol, decimalPoints } = moneyParameters[code];
    return [code, { ...seeds[code], currencySymbol: symbol, decimals: decimalPoints }];
  }),
) as Record<CountryCode, Market>;

/** The service that brings orders home; the other one is 3, pick-up. */
export const deliveryChannel = 1;

export const findMarket = (vendorId: NumericText | undefined): Market | undefined =>
  Object.values(markets).find((market) => market.vendorId === vendorId);

/** An amount in the currency's smallest coin at most, free of the noise of binary fractions. */
export const roundTo = (amount: number, decimals: number): number => Number(amount.toFixed(decimals));
