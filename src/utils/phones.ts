import { type CountryCode } from '@crunvo/records';

/** How many digits a national number has. */
export const phoneNumber: Record<CountryCode, { min: number; max: number }> = {
  CO: { min: 10, max: 10 },
  EC: { min: 10, max: 10 },
  CL: { min: 9, max: 9 },
  AR: { min: 8, max: 15 },
  VE: { min: 7, max: 11 },
};

/** The dialling code, and an example for the empty field. */
export const countriesPhoneCodes: Record<CountryCode, { phoneCode: string; placeHolder: string }> = {
  EC: { phoneCode: '+593', placeHolder: '09 9123 4567' },
  CO: { phoneCode: '+57', placeHolder: '30 0123 4567' },
  AR: { phoneCode: '+54', placeHolder: '11 2345 6789' },
  CL: { phoneCode: '+56', placeHolder: '91 2345 678' },
  VE: { phoneCode: '+58', placeHolder: '04 1212 34567' },
};

export const getCountrySettingsUtility = (countryCode: CountryCode | undefined) =>
  countryCode && countriesPhoneCodes[countryCode];
