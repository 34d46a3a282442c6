import {
  type Address,
  type BillingData,
  type LivingPlace,
  type LivingPlaceField,
  type Phone,
  type Settings,
  type User,
  type UserSettings,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import {
  chooseRandom,
  countriesCodes,
  genAddress,
  genBiasBoolean,
  genBirthdate,
  genCountry,
  genDate,
  genDocument,
  genDocumentType,
  genEmail,
  genFirstName,
  genId,
  genLastName,
  genLatitude,
  genLongitude,
  genMobilPhone,
  genName,
  genNumber,
  genNumericId,
  genNumericText,
  genStreetName,
  genStreetNumber,
  genWord,
  getBoolean,
} from './utils';

export const userBuilders = createBuilders({
  User: [
    'Users',
    (): User => ({
      uid: genId(),
      idInt: genNumericId(),
      name: genFirstName(),
      middleName: genFirstName(),
      lastname: genLastName(),
      secondLastname: genLastName(),
      email: genEmail(),
      country: genCountry(),
      document: genDocument(10),
      documentType: genDocumentType(),
      phone: userBuilders.buildPhone(),
      privacyPolicies: [],
      acceptIntegrationDuna: getBoolean(),
      phoneVerification: getBoolean(),
      birthdate: genBirthdate(),
      active: genBiasBoolean(0.8),
      externalId: genId(),
      vendorId: genNumericText(99),
      gender: chooseRandom(['MALE', 'FEMALE']),
      maritalStatus: chooseRandom(['MARRIED', 'DIVORCED', 'SINGLE']),
      origin: chooseRandom(['ios', 'android', 'web']),
      type: 'NORMAL',
    }),
  ],
  Phone: [
    'Phones',
    (): Phone => ({
      countryCode: chooseRandom(['+593', '+1']),
      countryIsoCode: chooseRandom(countriesCodes),
      number: genNumericText(9_999_999_999),
    }),
  ],
});

export const settingsBuilders = createBuilders({
  Settings: [
    'Settings',
    (): Settings => ({ emailNotifications: genBiasBoolean(0.5), pushNotifications: genBiasBoolean(0.4) }),
  ],
  UserSettings: [
    'UserSettings',
    (): UserSettings => ({ uid: genId(), settings: settingsBuilders.buildSettings() }),
  ],
});

export const shippingAddressBuilders = {
  genStreetName,
  genStreetNumber,
  genLatitude,
  genLongitude,
  ...createBuilders({
    ShippingAddress: [
      'ShippingAddress',
      (): Address => ({
        id: genNumericId(),
        default: getBoolean(),
        nickname: genName(),
        mainStreet: genStreetName(),
        secondaryStreet: genStreetName(),
        number: genStreetNumber(),
        reference: genAddress(),
        lat: genLatitude(),
        lng: genLongitude(),
        country: genCountry(),
        livingPlace: shippingAddressBuilders.buildLivingPlace(),
        numberContactAddress: genNumericText(999_999_999),
        validated: true,
        createdAt: genDate(),
        updatedAt: genBiasBoolean(0.4) ? genDate() : undefined,
      }),
    ],
    LivingPlace: [
      'LivingPlaces',
      (): LivingPlace => ({
        id: genNumber(99),
        name: genWord(),
        active: 1,
        countryId: 1,
        fields: shippingAddressBuilders.genFields(2),
      }),
    ],
    Field: [
      'Fields',
      (): LivingPlaceField => ({
        id: genWord(),
        value: genWord(),
        label: genWord(),
        rules: shippingAddressBuilders.buildRule(),
        messages: shippingAddressBuilders.buildMessage(),
      }),
    ],
    Rule: ['Rules', (): LivingPlaceField['rules'] => ({ max: genNumber(99), min: genNumber(99) })],
    Message: ['Messages', (): LivingPlaceField['messages'] => ({ max: genWord(), min: genWord() })],
  }),
};

export const billingDataBuilders = createBuilders({
  BillingData: [
    'BillingData',
    (): BillingData => ({
      id: genNumericId(),
      name: `${genName()} ${genName()}`,
      nickname: genName(),
      documentType: genDocumentType(),
      document: genDocument(10),
      address: genAddress(),
      phone: genMobilPhone('593'),
      email: genEmail(),
      default: getBoolean(),
      country: genCountry(),
    }),
  ],
});
