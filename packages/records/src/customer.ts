import { type ApiErrorBody, type ApiWarning } from './apiError';
import { type BaseField, type CountryRef, type IsoDate, type ZipCodeField } from './reference';

export interface Phone {
  /** The dialling prefix with its plus sign. */
  countryCode: string;
  countryIsoCode: string;
  number: string;
}

/** One policy as recorded on a customer. */
export interface UserPrivacyPolicy {
  privacyPolicyId: number;
  status: boolean | number;
}

/** One policy as the customer's choice is sent. */
export interface PrivacyPolicyChoice {
  id: number;
  isActive: boolean;
}

/** A policy that the customer may accept. */
export interface PrivacyPolicy {
  id: number;
  name: string;
  description: string;
}

/** The customer's profile. It is complete when `document` and `documentType` are set. */
export interface User {
  uid: string;
  idInt?: number;
  name?: string;
  lastname?: string;
  email?: string;
  country?: CountryRef;
  document?: string;
  documentType?: string;
  phone?: Phone;
  privacyPolicies?: UserPrivacyPolicy[];
  acceptIntegrationDuna?: boolean;
  phoneVerification?: boolean;
  /** "YYYY-MM-DD". */
  birthdate?: string;
  active?: boolean;
  /** Under which Transbank knows the customer. */
  code?: string;
  externalId?: string;
  vendorId?: string;
  middleName?: string;
  secondLastname?: string;
  gender?: 'MALE' | 'FEMALE';
  maritalStatus?: 'MARRIED' | 'DIVORCED' | 'SINGLE';
  origin?: 'ios' | 'android' | 'web';
  type?: string;
}

/** What a request that creates or changes a profile carries. */
export interface UserRequest extends Omit<Partial<User>, 'privacyPolicies'> {
  privacyPolicies?: PrivacyPolicyChoice[];
  termsChecked?: boolean;
  emailsChecked?: boolean;
  notificationsChecked?: boolean;
  /** Local time, "YYYY-MM-DDTHH:mm:ss"; only when the privacy policy was ticked. */
  privacyAcceptDate?: string;
}

/** What the password form sends. */
export interface PasswordChange {
  currentPassword: string;
  email?: string;
  password: string;
  passwordRewrite: string;
}

/** How a password change is refused. Where fields are at fault, `message` lists them. */
export interface PasswordErrorBody extends Omit<ApiErrorBody, 'message'> {
  message?: string | ApiWarning[];
}

/** The customer's notification settings. */
export interface Settings {
  emailNotifications: boolean;
  pushNotifications: boolean;
}

export interface UserSettings {
  uid: string;
  settings: Settings;
}

/** The device record for push messages. */
export interface DeviceRegistration {
  uid: string;
  country_id: number;
  settings: Settings;
  device_token: string | null;
  topic: string;
}

export interface LivingPlaceField {
  id: string;
  value: string;
  label: string;
  rules: { max: number; min: number };
  messages: { max: string; min: string };
}

export interface LivingPlace {
  id: number;
  name: string;
  active: number;
  countryId: number;
  fields: LivingPlaceField[];
}

/** A saved delivery address. */
export interface Address {
  id: number;
  default: boolean;
  mainStreet: string;
  number: string;
  secondaryStreet: string;
  reference: string;
  lat: number;
  lng: number;
  country: CountryRef;
  livingPlace?: LivingPlace;
  numberContactAddress: string;
  /** "HOME", "WORK" or a name of the customer's own. */
  nickname: string;
  city?: BaseField;
  sector?: BaseField;
  zone?: ZipCodeField;
  validated?: boolean;
  /** What the courier has to know, where it isn't kept in `livingPlace`. */
  instructions?: string;
  /** Entered without an account: no back end knows it yet. */
  anonymous?: boolean;
  createdAt?: IsoDate;
  updatedAt?: IsoDate;
}

/** The data on which an invoice is issued. */
export interface BillingData {
  id: number;
  name: string;
  nickname?: string;
  documentType: string;
  document: string;
  address: string;
  phone: string;
  email: string;
  default: boolean;
  country: CountryRef;
  additionalInfo?: { name: string; lastName: string };
}

/** A vendor's invoicing switches. */
export interface InvoiceSettings {
  allowInvoicing: boolean;
  allowEndConsumerInvoicing: boolean;
  showBusinessInvoicing: boolean;
}

/** The served location: the device's position, a point on the map or a saved address. */
export interface SelectedLocation {
  lat: number;
  lng: number;
  place?: string;
  formattedAddress?: string;
  /** No map names the street: the place is called after its town, and only the customer can say more. */
  isStreetUnknown?: boolean;
  shippingId?: number;
  city?: BaseField;
  sector?: BaseField;
  zone?: ZipCodeField;
  countryName?: string;
  countryCode?: string;
  zipCode?: string;
  streetNumber?: string;
  cityName?: string;
  latDelta?: number;
  lngDelta?: number;
}
