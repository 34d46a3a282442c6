import { type AppParameters, type CountryCode } from '@crunvo/records';

/**
 * How the two lines of a delivery address behave. The first comes from the map: it can only be corrected where
 * `isFreeText`, and only there a second street is asked for.
 */
const addressLines = (isFreeText: boolean): AppParameters => ({
  forms: {
    deliveryAddressForm: { addressLine1: { editable: isFreeText }, addressLine2: { visible: isFreeText } },
  },
});

/** What holds where a country's remote parameters say nothing. */
const countrySettings: Record<CountryCode, AppParameters> = {
  EC: addressLines(true),
  CO: addressLines(false),
  CL: addressLines(false),
  AR: addressLines(false),
  VE: addressLines(true),
};

export default countrySettings;
