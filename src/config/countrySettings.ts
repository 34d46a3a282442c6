/*
 * Builds one settings object for each country while the module loads. An entry spreads
 * `buildShared` first and then writes its own values, and the later ones win: Argentina replaces
 * the shared `currencyParams` by a copy with `decimalPoints` 2, Venezuela by one with the symbol
 * '$'. Moved below those lines, the spread would undo them. `buildAddressForm` supplies the forms,
 * with free text for Ecuador and Venezuela only.
 */
import { type MoneyParameters, moneyParameters } from '@crunvo/products';
import { type AppParameters, type CountryCode } from '@crunvo/records';

import { CONSTANTS } from './constants';
import { settings } from './settings';

interface Service {
  active: boolean;
  name: string;
}

/** A country's remote parameters as the app knows them by itself, and what it holds beside them. */
interface CountrySettings extends AppParameters {
  /**
   * Colombia, Chile and Argentina spread the form builder's result to put `labels` or `addresses`
   * beside it. That spread is shallow: a `deliveryAddressForm` written there would replace the
   * whole built one, rules included.
   */
  forms: {
    deliveryAddressForm: {
      addressLine1: { editable: boolean };
      addressLine2: { visible: boolean };
      rules: {
        /**
         * `secondaryStreet` has a minimum of 2 where it is asked for and 0 elsewhere, or else a
         * field that isn't shown could fail the check.
         */
        length: { field: string; min: number; max: number }[];
        noSpecialCharacters: string[];
        number: string[];
        /**
         * Eight fields everywhere; with free text `secondaryStreet` and `reference` join them,
         * which makes ten.
         */
        required: string[];
      };
    };
    paymentMethodForm: { cvv: number };
    /**
     * The same range as for `numberContactAddress`, since both come from the builder's `phone`: 8
     * to 9 in Chile, 7 to 10 in the other countries.
     */
    phoneNumberForm: { phoneNumber: { min: number; max: number } };
    labels?: { mainStreet: string };
    addresses?: { address: { label: string; placeholder: string } };
  };
  /**
   * Braze is on for Ecuador only; the other two are on everywhere.
   */
  availableAnalyticsPlatform: { braze: boolean; facebook: boolean; firebase: boolean };
  contactPhone: string;
  currencyParams: MoneyParameters;
  /**
   * The values differ between countries even under one label: 'Cédula' is CI in Ecuador and CI_VE
   * in Venezuela.
   */
  documentTypes: { label: string; value: string }[];
  info: { link: string; name: string }[];
  legalTerms: { frequentQuestions: string; privacyPolicies: string; termsAndConditions: string };
  socialMedia: { facebook_url: string; instagram_url: string; twitter_url: string; youtube_url: string };
  /**
   * Comes in by spreading the country's entry of `TOPIC_BY_COUNTRIES`, so a further property there
   * would land in these settings too.
   */
  pushNotificationTopicName: string;
  saveCreditCard: boolean;
  servicesAvailability: { delivery: Service; pickup: Service };
  pickUpLabel?: string;
  /**
   * Only Venezuela sets it, to false. Elsewhere it is undefined, so a plain test for falsiness
   * would treat all five countries alike.
   */
  showTrackingMap?: boolean;
}

/**
 * How a delivery address behaves. Its first line comes from the map: it can only be corrected where `isFreeText`, and only
 * there a second street is asked for.
 */
const buildAddressForm = (isFreeText: boolean, phone = { min: 7, max: 10 }) => ({
  deliveryAddressForm: {
    addressLine1: { editable: isFreeText },
    addressLine2: { visible: isFreeText },
    rules: {
      length: [
        { field: 'nickname', min: 2, max: 45 },
        { field: 'mainStreet', min: 2, max: 45 },
        { field: 'secondaryStreet', min: isFreeText ? 2 : 0, max: 45 },
        { field: 'number', min: 2, max: 10 },
        { field: 'numberContactAddress', ...phone },
      ],
      noSpecialCharacters: ['numberContactAddress'],
      number: ['numberContactAddress'],
      required: [
        'country',
        'city',
        'area',
        'livingPlace',
        'mainStreet',
        'number',
        'numberContactAddress',
        'nickname',
        ...(isFreeText ? ['secondaryStreet', 'reference'] : []),
      ],
    },
  },
  paymentMethodForm: { cvv: 3 },
  phoneNumberForm: { phoneNumber: phone },
});

/** What is the same everywhere, but for the country's name in it. */
function buildShared(code: CountryCode) {
  // The code stays in capitals here, as in `/legal/EC/…`, while `follow` below puts it in small
  // letters. `settings` has already cut slashes from the end of `API_URL`, so exactly one stands
  // before `legal`.
  const legal = (document: string) => `${settings.API_URL}/legal/${code}/${document}`;
  const frequentQuestions = legal('preguntas-frecuentes');
  const follow = (network: string) => `https://crunvo.example/${code.toLowerCase()}/${network}`;
  return {
    ...CONSTANTS.TOPIC_BY_COUNTRIES[code],
    availableAnalyticsPlatform: { braze: code === 'EC', facebook: true, firebase: true },
    currencyParams: moneyParameters[code],
    info: [{ link: frequentQuestions, name: 'Preguntas frecuentes' }],
    legalTerms: {
      frequentQuestions,
      privacyPolicies: legal('politica-de-privacidad'),
      termsAndConditions: legal('terminos-y-condiciones'),
    },
    socialMedia: {
      facebook_url: follow('facebook'),
      instagram_url: follow('instagram'),
      twitter_url: follow('twitter'),
      youtube_url: follow('youtube'),
    },
    saveCreditCard: true,
    servicesAvailability: {
      delivery: { active: true, name: '' },
      pickup: { active: code !== 'VE', name: '' },
    },
  };
}

/**
 * One object shared by all five lists: a change to it at run time would show in every country.
 */
const passport = { label: 'Pasaporte', value: 'PASSPORT' };
const address = { label: 'Dirección', placeholder: 'Calle y número' };

/**
 * What holds where a country's remote parameters say nothing. The app asks only for the two lines of an address; all forms
 * and prices follow rules of their own.
 */
const countrySettings: Record<CountryCode, CountrySettings> = {
  EC: {
    ...buildShared('EC'),
    forms: buildAddressForm(true),
    contactPhone: '1800000278',
    documentTypes: [{ label: 'Cédula', value: 'CI' }, { label: 'Ruc', value: 'RUC' }, passport],
  },
  CO: {
    ...buildShared('CO'),
    forms: { ...buildAddressForm(false), labels: { mainStreet: 'Dirección' } },
    contactPhone: '018000000278',
    documentTypes: [
      { label: 'Cédula de ciudadanía', value: 'CI_CO' },
      { label: 'Nit', value: 'NIT' },
      passport,
    ],
  },
  CL: {
    ...buildShared('CL'),
    forms: { ...buildAddressForm(false, { min: 8, max: 9 }), addresses: { address } },
    contactPhone: '800000278',
    documentTypes: [{ label: 'RUT', value: 'RUT' }, passport],
    pickUpLabel: 'Pide y retira',
  },
  AR: {
    ...buildShared('AR'),
    forms: { ...buildAddressForm(false), addresses: { address } },
    contactPhone: '08000000278',
    currencyParams: { ...moneyParameters.AR, decimalPoints: 2 },
    documentTypes: [{ label: 'DNI', value: 'DNI' }, passport],
    pickUpLabel: 'Pedí y retirá',
    maxCreditCardAmount: 3,
  },
  VE: {
    ...buildShared('VE'),
    forms: buildAddressForm(true),
    contactPhone: '08000000278',
    currencyParams: { ...moneyParameters.VE, symbol: '$' },
    documentTypes: [
      { label: 'Cédula', value: 'CI_VE' },
      { label: 'Cédula Extranjera', value: 'CE_VE' },
      { label: 'RIF', value: 'RIF' },
      passport,
    ],
    pickUpLabel: 'Pide y recoge',
    maxCreditCardAmount: 3,
    showTrackingMap: false,
  },
};

export default countrySettings;
