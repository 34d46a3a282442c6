import { type CountryCode } from '@crunvo/records';
import { string } from 'yup';

import { validationMessages } from './validationMessages';

const { required, onlyNumbers, minLength, maxLength, stringLength, rutValidationMessage } =
  validationMessages;

const needed = string().required(required);
const digits = needed.matches(/^\d+$/, onlyNumbers);
const exactly = (length: number) => digits.length(length, stringLength(length));
const between = (min: number, max: number, rule = digits) =>
  rule.min(min, minLength(min)).max(max, maxLength(max));

/** "12.345.678-K" or "12345678-K". */
const rut = needed.matches(/^(\d{1,3}\.\d{1,3}\.\d{1,3}|\d{8,})-[\dkK]$/, rutValidationMessage);

/** What a document's number looks like, by the document's type. A type that isn't here takes any text. */
const numberByType: Record<string, typeof needed> = {
  CI: exactly(10),
  RUC: exactly(13),
  DNI: needed.min(1, minLength(1)).matches(/^\d+$/, onlyNumbers).max(50, maxLength(50)),
  LC: between(6, 7),
  LE: between(6, 7),
  CC: between(5, 20),
  CE: between(5, 20),
  Otro: between(5, 20),
  // The digits are asked for first: an empty number is told so.
  NIT: between(7, 10, string().matches(/^\d+$/, onlyNumbers).required(required)),
  CI_CO: between(6, 11),
  CI_VE: between(6, 8),
  CE_VE: exactly(8),
  RIF: between(8, 10),
  RUT: between(10, 13, rut),
  PASSPORT: between(1, 50, needed),
  OTHER: between(1, 50, needed),
};

/** Cards of Argentina are issued to documents of other lengths. */
const numberByTypeInArgentina: typeof numberByType = {
  ...numberByType,
  CI: between(1, 9),
  DNI: between(7, 8),
};

/** The rule of a document's number, by the type in the field `typeField` of the same form. */
export const documentRules = (typeField: string, countryCode?: CountryCode) => {
  const rules = countryCode === 'AR' ? numberByTypeInArgentina : numberByType;
  return string().when(typeField, ([type], anything) => rules[type as string] ?? anything);
};
