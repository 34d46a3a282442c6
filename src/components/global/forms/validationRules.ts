import { type CountryCode } from '@crunvo/records';
import { boolean, number, string } from 'yup';

import { getCreditCardIconByCardNumberUtility } from '@/utils/cards';
import { phoneNumber } from '@/utils/phones';

import { documentRules } from './documentRules';
import { cardExpirationDateRules, expirationMonthRules, expirationYearRules } from './expiryRules';
import { validationMessages } from './validationMessages';

const messages = validationMessages;
const needed = string().required(messages.required);
const digits = /^[0-9]+$/;

/** For a character class; "-" would otherwise stand for a range. */
export const allowedSymbols = '<>;,:.\'_@$!%*&¡¿?°/()=|+~{}\\-"';

const emailForm = /^[^\s@]+@([^\s@.]+\.)+[^\s@.]+$/;
const email = needed.matches(emailForm, messages.invalidEmail);

/**
 * Two or three words of letters with one blank between them and perhaps one at each end; or one word, or two
 * with two blanks. Each place is matched in one way only, so that a long text is checked as quickly.
 */
const letter = 'a-zA-Z\u00C0-\u00FF';
const nameForm = new RegExp(`^\\s?([${letter}]{2,}|[${letter}]+(\\s[${letter}]*)?\\s[${letter}]+)\\s?$`);

const twoWords = /^[a-zA-Z\u00C0-\u1FFF]+\s+[a-zA-Z\u00C0-\u1FFF]/;

/** What follows a number doesn't spoil it. Phones here offer a comma, and no point, to write cents with. */
const typedNumber = number().transform((value: number, typed: unknown) =>
  Number.isNaN(value) ? Number.parseFloat(String(typed).replace(/\s/g, '').replace(',', '.')) : value,
);

const minLength = (min: number) => needed.min(min, messages.minLength(min));
const maxLength = (max: number) => needed.max(max, messages.maxLength(max));

const requiredPhoneNumber = (min: number, max: number) =>
  needed
    .matches(digits, messages.onlyNumbers)
    .min(min, messages.minLength(min))
    .max(max, messages.maxLength(max));

const requiredPhoneNumberEC = (min: number, max: number) =>
  needed
    .matches(/^09\d*$/, messages.initialPhoneNumberEC)
    .min(min, messages.minLength(min))
    .max(max, messages.maxLength(max));

const cvvOf = (length: number) =>
  string()
    .matches(digits, messages.onlyNumbers)
    .required(messages.required)
    .length(length, messages.stringLength(length));

/**
 * The rules of single fields. The order of a rule's checks decides what the customer reads: always the message
 * of the first that fails. A missing value passes every check but `required`; an empty text doesn't.
 */
export const validationRules = {
  requiredDocumentType: needed,
  requiredString: needed,
  email,
  requiredEmail: email.matches(/^[\w-.]+@([\w-]+\.)+[\w-]{2,4}$/, messages.invalidEmail),
  booleanField: boolean(),
  /** A missing value passes: consents start at false. */
  requiredBoolean: boolean().oneOf([true], messages.required),
  requiredAddressString: needed
    .matches(/^[ a-zA-Z0-9áéíóúñÁÉÍÓÚÑ.,#&+-]+$/, messages.onlyLettersAndNumbersAndSomeSpecialCharacters)
    .matches(/\S/, messages.checkWhiteSpaces),
  requiredNumber: typedNumber.typeError(messages.onlyNumbers).required(messages.required),
  /** Digits in groups of four, so 14 of them take 17 characters. */
  requiredCreditCardNumber: needed.min(17, messages.minLength(14)).max(19, messages.maxLength(16)),
  requiredCashAmount: (minimum: number, countryCode?: CountryCode) =>
    needed
      .matches(/^[0-9]+([.][0-9]+)?$/, messages.invalidCashValue)
      .test(
        'minimum',
        messages.amountMustBeGreaterThan(minimum, countryCode),
        (amount) => !(Number.parseFloat(amount) < minimum),
      ),
  requiredPhoneNumber,
  requiredPhoneNumberEC,
  minLength,
  maxLength,
  customName: (min: number) => minLength(min).matches(nameForm, messages.onlyLetters),
  wholeName: minLength(2).matches(new RegExp(`^[${letter}\\s]+$`), messages.onlyLetters),
  password: string()
    .min(8, messages.stringLength(8))
    .matches(/[A-Z]/, messages.shouldHaveOneLetter)
    .matches(/[0-9]/, messages.shouldHaveOneNumber)
    .matches(new RegExp(`[${allowedSymbols}]`), messages.shouldHaveOneSpecialCharacter),
  twoOrMoreWords: (message = messages.atLeastTwoWords) =>
    needed.matches(/^[^\d]+$/, messages.notNumbers).matches(twoWords, message),
  checkBlankSpace: minLength(6).matches(/^[^\s].+[^\s]$/, messages.notBlankSpaces),
  documentRules,
  cvvRules: (cardNumberField: string) =>
    string().when(cardNumberField, ([cardNumber]) =>
      cvvOf(getCreditCardIconByCardNumberUtility(cardNumber).type === 'amex' ? 4 : 3),
    ),
  expirationMonthRules,
  expirationYearRules,
  cardExpirationDateRules,
};

/** A national number of the country, without the dialling code. */
export function controlPhoneNumber(countryCode: CountryCode) {
  const { min, max } = phoneNumber[countryCode];
  return countryCode === 'EC' ? requiredPhoneNumberEC(min, max) : requiredPhoneNumber(min, max);
}
