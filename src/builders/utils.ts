/*
 * Wraps faker, with its Spanish locale, in small generators for numbers, texts, people, places,
 * dates and pictures, which the other builders combine into records. Several rest on one another:
 * numeric texts and default list lengths come from `genNumber`. One table of document types per
 * country drives both the list of country codes and the choice of a document, so the two stay in
 * step.
 */
import { type BenefitType, type CountryRef, type IsoDate } from '@crunvo/records';
import { faker } from '@faker-js/faker/locale/es';

/**
 * A bare number is the highest value, with 0 as the lowest. Both ends are included:
 * `genNumber(20)` gives 0 to 20.
 */
type Bounds = number | { min: number; max: number };

export const genNumber = (bounds: Bounds): number => faker.number.int(bounds);
/**
 * A bare number is turned into `max` by hand, because the two decimals have to travel in the same
 * object.
 */
export const genAmount = (bounds: Bounds): number =>
  faker.number.float({ ...(typeof bounds === 'number' ? { max: bounds } : bounds), fractionDigits: 2 });
export const genNumericText = (bounds: Bounds): string => String(genNumber(bounds));
/**
 * Leading zeros are lost on the way to a number: "004217" becomes 4217, so the result can have
 * fewer than six digits.
 */
export const genNumericId = (): number => Number(faker.string.numeric(6));
export const genId = (): string => faker.string.uuid();
export const genDocument = (digits: number): string => faker.string.numeric(digits);

/**
 * Without a count there are 1 to 10 items, so the list is never empty by default; pass 0 for an
 * empty one. `build` gets the position, counted from 0.
 */
export const genItems = <T>(build: (index: number) => T, count = genNumber({ min: 1, max: 10 })): T[] =>
  Array.from({ length: count }, (_, index) => build(index));

/**
 * The list needs at least one entry, since faker has nothing to pick from an empty one.
 */
export const chooseRandom = <T>(list: readonly T[]): T => faker.helpers.arrayElement(list);
export const shuffle = <T>(list: readonly T[]): T[] => faker.helpers.shuffle(list);
export const getBoolean = (): boolean => faker.datatype.boolean();
/** True with the given chance. */
export function genBiasBoolean(chance: number): boolean {
  // Written as a negated range so that NaN is refused as well; `chance < 0 || chance > 1` would
  // let it through.
  if (!(chance >= 0 && chance <= 1)) {
    throw new Error(`Bias must be a number between 0 and 1. Value ${chance} is not valid`);
  }
  return faker.datatype.boolean(chance);
}

export const genWord = (): string => faker.lorem.word();
export const genWords = (count: number): string => faker.lorem.words(count);
export const genParagraph = (): string => faker.lorem.paragraph();
export const genTitle = (): string => faker.lorem.slug();
export const genCommerceWord = (): string => faker.commerce.productAdjective();

export const genName = (): string => faker.person.fullName();
export const genFirstName = (): string => faker.person.firstName();
export const genLastName = (): string => faker.person.lastName();
export const genCompanyName = (): string => faker.company.name();
export const genDish = (): string => faker.commerce.productName();

export const genEmail = (): string => faker.internet.email();
export const genURL = (): string => faker.internet.url();
export const genIP = (): string => faker.internet.ip();
export const getUsername = (): string => faker.internet.username();
/** Passes every rule for passwords, whatever follows the prefix. */
export const getPassword = (): string => `#1_Aa${faker.internet.password()}`;
/**
 * `btoa` throws on characters above U+00FF, so the source of the text has to stay within that
 * range.
 */
export const genBase64 = (): string => btoa(genWord());

export const genCountryName = (): string => faker.location.country();
export const genCountry = (id = genNumericId(), name = genCountryName()): CountryRef => ({ id, name });
export const genAddress = (): string => faker.location.streetAddress();
export const genStreetName = (): string => faker.location.street();
export const genStreetNumber = (): string => faker.location.zipCode();
export const genLatitude = (): number => faker.location.latitude();
export const genLongitude = (): number => faker.location.longitude();

/** Within the last seven days. */
export const genDate = (): IsoDate => faker.date.recent({ days: 7 }).toISOString();
/**
 * The first ten characters of an ISO date are its `YYYY-MM-DD` part.
 */
export const genBirthdate = (): string => faker.date.birthdate().toISOString().slice(0, 10);

/**
 * The code comes without the plus sign: "593" gives "+593" and then groups of three, three and
 * four digits.
 */
export const genMobilPhone = (code: string): string =>
  `+${code} ${[3, 3, 4].map((digits) => faker.string.numeric(digits)).join(' ')}`;
export const genSymbol = (): string => chooseRandom(['$', 'S/', '$b', 'Bs']);

/** "7" of 100 is "007". */
export const fillNumber = (text: string, highest?: number): string =>
  text.padStart(String(highest ?? '').length, '0');

export interface ImageOptions {
  query?: string;
  width?: number;
  height?: number;
}

/** A coloured picture that says what it stands for. It needs no network. */
export function genRandomImage({ query = 'product', width = 300, height = 300 }: ImageOptions = {}): string {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${faker.color.rgb()}"/><text x="50%" y="50%" text-anchor="middle" fill="#fff">${query}</text></svg>`;
  // Encoding is needed because the drawing holds `#` in its colours, which would otherwise start a
  // URL fragment and cut the picture off.
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
}

export const benefitTypes: BenefitType[] = [
  'ALTER_DELIVERY',
  'DISCOUNT_FIXED',
  'DISCOUNT_PERCENTAGE',
  'PRODUCT',
];

/** Every country knows a passport. */
const listDocumentTypes =
  (...others: string[]) =>
  () => ['PASSPORT', ...others];
/**
 * Each of these is a function that builds a new array when called, so changing one result does not
 * affect the next. Without extra names the passport is the only type.
 */
export const getCommonDocumentTypes = listDocumentTypes();
export const getARDocumentTypes = listDocumentTypes('DNI');
export const getBODocumentTypes = listDocumentTypes();
export const getBRDocumentTypes = listDocumentTypes();
export const getCLDocumentTypes = listDocumentTypes('RUT');
export const getCODocumentTypes = listDocumentTypes('NIT', 'CI_CO');
export const getECDocumentTypes = listDocumentTypes('CI', 'RUC');
export const getPYDocumentTypes = listDocumentTypes();
export const getPEDocumentTypes = listDocumentTypes('DNI', 'RUC');
export const getUYDocumentTypes = listDocumentTypes();
export const getVEDocumentTypes = listDocumentTypes('CE_VE', 'CI_VE', 'RIF');
export const getUSDocumentTypes = listDocumentTypes();

/**
 * The keys decide which countries are supported: a new entry here also reaches `countriesCodes`,
 * and through it the codes random countries can get.
 */
const documentTypes = {
  AR: getARDocumentTypes,
  BO: getBODocumentTypes,
  BR: getBRDocumentTypes,
  CL: getCLDocumentTypes,
  CO: getCODocumentTypes,
  EC: getECDocumentTypes,
  PY: getPYDocumentTypes,
  PE: getPEDocumentTypes,
  UY: getUYDocumentTypes,
  VE: getVEDocumentTypes,
  US: getUSDocumentTypes,
};

/**
 * `Object.keys` is typed as plain strings, so the cast brings the exact codes back.
 */
export const countriesCodes = Object.keys(documentTypes) as (keyof typeof documentTypes)[];

/**
 * Codes must match the table's upper case: "EC" yields PASSPORT, CI or RUC, while "ec" throws.
 */
export function genDocumentType(countryCode: string = 'EC'): string {
  // The cast only satisfies the type checker. An unknown code still gives `undefined`, which the
  // check below turns into a readable error.
  const getTypes = documentTypes[countryCode as keyof typeof documentTypes];
  if (!getTypes) {
    throw new Error(
      `Builder genDocumentType: The given country ISO code "${countryCode}" is not a supported ISO code`,
    );
  }
  return chooseRandom(getTypes());
}
