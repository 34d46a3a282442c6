/*
 * Holds the texts that the validation rules and schemas show when a check fails. Plain entries are
 * translated once, while this module loads, and keep what `t` gave them then. Entries that need a
 * number are functions and translate at each call.
 */
import { type CountryCode } from '@crunvo/records';

import { t } from '@/i18n';
import { currencyFormatUtility } from '@/utils/money';

/** What a customer reads under a field that can't stay as it is. */
export const validationMessages = {
  required: t('errors.requiredField'),
  invalidEmail: t('errors.invalidEmail'),
  // The number is only what the customer reads, not the limit itself: the card rule checks for 17
  // characters but says 14, since blanks are not counted.
  minLength: (min: number) => t('errors.minLength', { min }),
  maxLength: (max: number) => t('errors.maxLength', { max }),
  rutValidationMessage: t('errors.rutError'),
  onlyNumbers: t('errors.onlyNumber'),
  initialPhoneNumberEC: t('errors.phoneNumberMustStartWith', { initialDigits: '09' }),
  greaterOrEqualThanZero: t('errors.greaterOrEqualThanZero'),
  onlyLetters: t('errors.onlyLetter'),
  creditCard: t('errors.creditCard'),
  phone: t('errors.phone'),
  stringLength: (length: number) => t('errors.length', { length }),
  shouldHaveOneLetter: t('errors.shouldHaveOneLetter'),
  shouldHaveOneNumber: t('errors.shouldHaveOneNumber'),
  shouldHaveOneSpecialCharacter: t('errors.shouldHaveOneSpecialCharacter'),
  notNumbers: t('errors.notNumbers'),
  atLeastTwoWords: t('errors.atLeastTwoWords'),
  notBlankSpaces: t('errors.notBlankSpaces'),
  year: t('errors.year'),
  month: t('errors.month'),
  invalidCashValue: t('errors.invalidNumber'),
  // The default also steps in when a caller passes undefined on, as `requiredCashAmount` does
  // without a country.
  amountMustBeGreaterThan: (number: number, countryCode: CountryCode = 'EC') =>
    t('errors.amountMustBeGreaterThan', { amount: currencyFormatUtility({ number, countryCode }) }),
  onlyLettersAndNumbersAndSomeSpecialCharacters: t('errors.onlyLettersAndNumbersAndSomeSpecialCharacters'),
  checkWhiteSpaces: t('errors.checkWhiteSpaces'),
};
