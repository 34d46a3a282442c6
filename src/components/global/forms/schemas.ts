/*
 * Combines the single-field rules of `validationRules` into the yup schemas that whole forms are
 * checked against. A schema is a function where its rules depend on the country, and a constant or
 * a plain function where they don't. Some rules read a field beside their own and find it by its
 * key, so that key and the text naming it must change together. `shape` builds one schema on
 * another, replacing fields of the same name and keeping the rest.
 */
import { type CountryCode, type DeliveryAddressFormRules } from '@crunvo/records';
import { object, string } from 'yup';

import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { phoneNumber } from '@/utils/phones';

import { validationMessages } from './validationMessages';
import { controlPhoneNumber, validationRules } from './validationRules';

const {
  booleanField,
  customName,
  cvvRules,
  documentRules,
  email,
  password,
  requiredAddressString,
  requiredBoolean,
  requiredDocumentType,
  requiredEmail,
  requiredNumber,
  requiredPhoneNumber,
  requiredString,
  wholeName,
} = validationRules;

/** Only Ecuador's customers may order without agreeing to everything. */
const consentIn = (countryCode: CountryCode) => (countryCode === 'EC' ? booleanField : requiredBoolean);

/**
 * Takes up to three words in each field: "Ana María" passes, "Ana María del Carmen" doesn't. That
 * is why `changedBillingFormSchema` puts looser rules over both names.
 */
const fullName = { name: customName(2), lastName: customName(2) };
/**
 * The argument is the key of the field beside it, so the two belong in the same object.
 */
const identityDocument = { documentType: requiredDocumentType, document: documentRules('documentType') };

// Signing in

export const LoginTypeVerificationAndMagicLinkSchema = object({ email });
/**
 * `requiredEmail` runs the checks of `email` and then a narrower pattern, which for instance
 * refuses a plus sign before the "@". Both need a value; signing in keeps to the wider one.
 */
export const RegisterTypeVerificationAndMagicLinkSchema = object({ email: requiredEmail });
export const recoverPasswordSchema = object({ email });
export const getLoginFormSchema = () => object({ email, password: requiredString });
export const getRegistrationFormSchema = () => object({ email: requiredEmail, password });

/**
 * Here the terms must be accepted in every country and only `policy` depends on it: false passes
 * for "EC" and fails for "CL".
 */
export const secondStepFormSchema = (countryCode: CountryCode) =>
  object({
    ...fullName,
    phone: controlPhoneNumber(countryCode),
    terms: requiredBoolean,
    policy: consentIn(countryCode),
  });

export const termsAndConditionsFormSchema = (countryCode: CountryCode) =>
  object({
    terms: consentIn(countryCode),
    policy: consentIn(countryCode),
    notifications: booleanField,
  });

export const updatePhoneFormSchema = (countryCode: CountryCode) =>
  object({ number: controlPhoneNumber(countryCode) });

// The customer's account

export const deleteAccountFormSchema = object({ email });

export const editUserDataFormSchema = (countryCode: CountryCode) =>
  object({ ...fullName, phone: controlPhoneNumber(countryCode) });

/** An empty field counts as left out: either nobody wants a new password, or all three are needed. */
const optionalPassword = password.transform((value?: string) => value || undefined);
/**
 * With a current password given, an emptied field has become undefined by now and fails
 * `required`. Without one, undefined passes all the password checks.
 */
const neededWithCurrentPassword = optionalPassword.when('currentPassword', ([currentPassword], rule) =>
  currentPassword ? rule.required(t('password.isRequired')) : rule,
);

/**
 * The current password looks at the other two in a `test`, not a `when`: they already depend on it
 * through `when`, and yup refuses fields that depend on each other in a circle. With all three
 * empty, undefined equals undefined and "match" passes. With only a new password filled in,
 * "needed" fails on the current one.
 */
export const changePasswordFormSchema = object({
  currentPassword: optionalPassword.test(
    'needed',
    t('password.isRequired'),
    (current, { parent }) => Boolean(current) || !(parent.newPassword || parent.repeatNewPassword),
  ),
  newPassword: neededWithCurrentPassword,
  repeatNewPassword: neededWithCurrentPassword.test(
    'match',
    t('password.passwordMustMatch'),
    (repeated, form) => repeated === form.parent.newPassword,
  ),
});

/** Phones of invoices need not be the customer's own, so any national number will do. */
export const newBillingFormSchema = (countryCode: CountryCode) =>
  object({
    ...fullName,
    email: requiredEmail,
    ...identityDocument,
    phone: requiredPhoneNumber(phoneNumber[countryCode].min, phoneNumber[countryCode].max),
    address: requiredAddressString,
    default: booleanField,
  });

/** What the app itself has made of a customer's names can be kept, however many words they are. */
export const changedBillingFormSchema = (countryCode: CountryCode) =>
  newBillingFormSchema(countryCode).shape({ name: wholeName, lastName: string() });

// Where the order goes

export const newAddressSchema = (
  countryCode: CountryCode,
  secondLine?: DeliveryAddressFormRules['addressLine2'],
) => {
  const optionalText = string();
  // Trimming comes before the check, so three blanks become an empty text and fail.
  // `requiredString` doesn't trim and would let them pass.
  const neededText = string().trim().required(validationMessages.required);
  return object({
    locationDetails: neededText,
    secondaryStreet: secondLine?.visible ? neededText : optionalText,
    reference: neededText,
    nickname: string().required(t('errors.selectOneOption')),
    phone: controlPhoneNumber(countryCode),
    number: countryCode === 'CL' ? optionalText : neededText,
    other: optionalText.when('nickname', ([nickname], rule) =>
      nickname === CONSTANTS.SHIPPING_ADDRESS_REFERENCE.OTHER
        ? rule.required(validationMessages.required)
        : rule,
    ),
  });
};

// Coupons

export const getCouponFormSchema = () => object({ couponCode: requiredString });

// Checkout and payment

export const userInfoFormSchema = (countryCode: CountryCode) =>
  object({
    email: requiredEmail,
    ...fullName,
    phone: controlPhoneNumber(countryCode),
    ...identityDocument,
  });

/**
 * Unlike `newBillingFormSchema`, this keeps the customer's own phone rule, so in Ecuador the
 * number must start with 09.
 */
export const billingFormSchema = (countryCode: CountryCode) =>
  userInfoFormSchema(countryCode).shape({ address: requiredAddressString, default: booleanField });

/**
 * "2,50" is read as 2.5, and 0 passes as no tip. A text that doesn't start with a number gets the
 * message for numbers only.
 */
export const tipFormSchema = object({
  amount: requiredNumber.min(0, validationMessages.greaterOrEqualThanZero),
});

/**
 * The amount stays a text and takes a point, not a comma. With a minimum of 15, "15" passes and
 * "14.99" fails. The country only shapes the money in the message.
 */
export const cashPaymentFormSchema = (minimum = 0, countryCode?: CountryCode) =>
  object({ amount: validationRules.requiredCashAmount(minimum, countryCode) });

/**
 * The card number isn't checked here, only read: it decides whether the code must have four digits
 * (amex) or three.
 */
export const cvvFormSchema = object({ cardNumber: string(), cvv: cvvRules('cardNumber') });
export const DeUnaCvvFormSchema = cvvFormSchema;

/**
 * Type and number of the document have keys of their own here, so `identityDocument` can't be
 * spread in; the document rule also gets the country.
 */
export const cardFormSchema = (countryCode: CountryCode) =>
  object({
    cardNumber: validationRules.requiredCreditCardNumber,
    expirationYear: validationRules.expirationYearRules,
    expirationMonth: validationRules.expirationMonthRules,
    expirationDate: validationRules.cardExpirationDateRules,
    cvv: cvvRules('cardNumber'),
    cardType: string(),
    saveEsitefCard: booleanField,
    sameInfoInCard: booleanField,
    cardOwner: validationRules.twoOrMoreWords(),
    cardDocumentType: requiredDocumentType,
    cardDocument: documentRules('cardDocumentType', countryCode),
  });

/**
 * Has no phone, and so needs no country.
 */
export const pseFormSchema = object({
  ...fullName,
  email: requiredEmail,
  ...identityDocument,
  financialInstitution: requiredString,
  entityType: requiredString,
});
