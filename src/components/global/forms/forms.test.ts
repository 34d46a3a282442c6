/*
 * Sends values through the form schemas by way of the resolver that react-hook-form uses, and
 * compares the message under a field with the expected one. Most cases fill in just the fields
 * they are about: `messageOf` picks one field's message and ignores what the empty ones complain
 * about. The clock stands at 15 May 2031, on which the card cases rely. The last group checks the
 * starting values of a card form instead of a schema.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { type ObjectSchema } from 'yup';

import { t } from '@/i18n';

import * as forms from '.';

const { validationMessages: says } = forms;

/** What a customer reads under each field of a filled form, and what would be handed in. */
async function fillIn(schema: ObjectSchema<object>, values: object) {
  // The resolver is called by hand with the least it accepts. It gives one error per field, and
  // `values` holds what the schema has made of the input, not the input itself.
  const { errors, values: submitted } = await yupResolver(schema)(values, undefined, {
    fields: {},
    shouldUseNativeValidation: false,
  });
  const messages = Object.entries(errors as Record<string, { message: string }>);
  return { errors: Object.fromEntries(messages.map(([field, { message }]) => [field, message])), submitted };
}

/**
 * `undefined` means that this field is fine, even if others in the form are not.
 */
const messageOf = async (schema: ObjectSchema<object>, field: string, values: object) =>
  (await fillIn(schema, values)).errors[field];

// Month 4 is May. `nextTick` and `setImmediate` stay real, so asynchronous work that depends on
// them can go on while the date stands still.
beforeAll(() => jest.useFakeTimers({ now: new Date(2031, 4, 15), doNotFake: ['nextTick', 'setImmediate'] }));
afterAll(() => jest.useRealTimers());

describe('identity documents', () => {
  const customer = forms.userInfoFormSchema('CO');
  const argentineCard = forms.cardFormSchema('AR');
  // The same field gets another rule for each `documentType`, so both are filled in together.
  const message = (documentType: string | undefined, document: string) =>
    messageOf(customer, 'document', { documentType, document });

  // An empty CI is told that it is required, but an empty NIT that it takes only numbers, because
  // its digits are checked first. The RUT is taken with or without dots, and blanks before it
  // aren't cut off. Its length counts every character: "123456789012-K" has 14, one too many. A
  // type without a rule, or no type, accepts even an empty number.
  test.each([
    ['CI', '', says.required],
    ['CI', '123456789', says.stringLength(10)],
    ['CI', '12345678x0', says.onlyNumbers],
    ['RUC', '1234567890123', undefined],
    ['DNI', '123456789', undefined],
    ['NIT', '', says.onlyNumbers],
    ['NIT', '123456', says.minLength(7)],
    ['NIT', '12345678901', says.maxLength(10)],
    ['CE_VE', '1234567', says.stringLength(8)],
    ['RIF', '12345678901', says.maxLength(10)],
    ['RUT', '12.345.678-K', undefined],
    ['RUT', '1.234.567-8', undefined],
    ['RUT', '12345678-k', undefined],
    ['RUT', ' 12345678-k', says.rutValidationMessage],
    ['RUT', '12345678-k1', says.rutValidationMessage],
    ['RUT', '123456789012-K', says.maxLength(13)],
    ['PASSPORT', 'AB-12/ñ', undefined],
    ['something new', '', undefined],
    [undefined, '', undefined],
  ])('%s "%s"', async (type, number, expected) => {
    expect(await message(type, number)).toBe(expected);
  });

  // The same numbers are judged differently elsewhere: nine digits are too few for a CI and fine
  // for a DNI above, while here they are fine for a CI and too many for a DNI.
  test.each([
    ['CI', '123456789', undefined],
    ['CI', '1234567890', says.maxLength(9)],
    ['DNI', '12345678', undefined],
    ['DNI', '123456789', says.maxLength(8)],
  ])('on a card of Argentina, %s "%s"', async (cardDocumentType, cardDocument, expected) => {
    expect(await messageOf(argentineCard, 'cardDocument', { cardDocumentType, cardDocument })).toBe(expected);
  });
});

describe('phones', () => {
  // Ecuador asks for ten digits and a certain beginning. A plus sign is no digit, so a number with
  // its dialling code is refused.
  test.each([
    ['EC', '0991234567', undefined],
    ['EC', '0891234567', says.initialPhoneNumberEC],
    ['EC', '099123456', says.minLength(10)],
    ['AR', '12345678', undefined],
    ['VE', '+58412123', says.onlyNumbers],
  ] as const)('a phone of %s, "%s"', async (country, number, expected) => {
    expect(await messageOf(forms.updatePhoneFormSchema(country), 'number', { number })).toBe(expected);
    // The rule is also exported without a form around it; it has to accept exactly the numbers for
    // which the form has no message.
    expect(await forms.controlPhoneNumber(country).isValid(number)).toBe(!expected);
  });

  // One number, two invoice forms: the first insists on Ecuador's beginning, the second doesn't.
  test('only the phone of an invoice in the profile may begin as it likes in Ecuador', async () => {
    const phone = '0891234567';
    expect(await messageOf(forms.billingFormSchema('EC'), 'phone', { phone })).toBe(
      says.initialPhoneNumberEC,
    );
    expect(await messageOf(forms.newBillingFormSchema('EC'), 'phone', { phone })).toBeUndefined();
  });
});

describe('names, addresses and e-mails', () => {
  // Accents, double blanks and blanks at the ends are accepted, and so are up to three words. A
  // fourth word gets the same message as a digit, a hyphen or an apostrophe.
  test.each([
    ['José', undefined],
    ['María José', undefined],
    ['Ana María Núñez', undefined],
    ['Ana  Núñez', undefined],
    [' Ana ', undefined],
    ['Ana María del Pilar', says.onlyLetters],
    ["O'Neill", says.onlyLetters],
    ['Ana-María', says.onlyLetters],
    ['Ana 2', says.onlyLetters],
    ['A', says.minLength(2)],
    ['', says.required],
  ])('the name "%s"', async (name, expected) => {
    expect(await messageOf(forms.editUserDataFormSchema('EC'), 'name', { name })).toBe(expected);
  });

  test('a very long name is checked at once', async () => {
    const start = performance.now();
    await messageOf(forms.editUserDataFormSchema('EC'), 'name', { name: `${'a'.repeat(50_000)}!` });
    expect(performance.now() - start).toBeLessThan(1000);
  });

  // The number sign, the hyphen and the ampersand are allowed, the slash isn't. An address of
  // blanks alone has a message of its own.
  test.each([
    ['Av. 9 de Octubre #12-34 & Boyacá', undefined],
    ['Calle 1/2', says.onlyLettersAndNumbersAndSomeSpecialCharacters],
    ['   ', says.checkWhiteSpaces],
  ])('the address "%s"', async (address, expected) => {
    expect(await messageOf(forms.newBillingFormSchema('CL'), 'address', { address })).toBe(expected);
  });

  // These five words are too many for a new invoice. The form for changing one must take them,
  // along with an empty last name, or an invoice that already holds such a name could not be saved
  // again.
  test('an invoice can be changed that the app itself has put on a long name', async () => {
    const name = 'Ana María del Pilar Núñez';
    expect(await messageOf(forms.newBillingFormSchema('EC'), 'name', { name })).toBe(says.onlyLetters);
    expect(await messageOf(forms.changedBillingFormSchema('EC'), 'name', { name })).toBeUndefined();
    expect(
      await messageOf(forms.changedBillingFormSchema('EC'), 'lastName', { lastName: '' }),
    ).toBeUndefined();
  });

  // Underscores and hyphens may stand before the @, and underscores in the domain too. The domain
  // needs a dot with something after it.
  test.each([
    ['ana@correo.com', true],
    ['a_n-a.b@sub_domain.correo.ec', true],
    ['ana@correo', false],
    ['ana@correo.', false],
    ['ana correo@x.com', false],
  ])('the e-mail "%s"', async (email, isValid) => {
    // Two forms ask for an e-mail, and they must agree on what one is.
    for (const schema of [forms.recoverPasswordSchema, forms.RegisterTypeVerificationAndMagicLinkSchema]) {
      expect(await messageOf(schema, 'email', { email })).toBe(isValid ? undefined : says.invalidEmail);
    }
  });
});

describe('passwords', () => {
  // Each password lacks one thing, and the message names it. "abcdefg1!" has letters but no
  // capital, which is what the letter rule misses. Only certain symbols count as special: the
  // hyphen and the double quote do, the number sign doesn't.
  test.each([
    ['', says.stringLength(8)],
    ['abcdefg1!', says.shouldHaveOneLetter],
    ['Abcdefgh!', says.shouldHaveOneNumber],
    ['Abcdefgh1', says.shouldHaveOneSpecialCharacter],
    ['Abcdefg1-', undefined],
    ['Abcdefg1"', undefined],
    // "}" to "-" must not become a range of symbols.
    ['Abcdefg1#', says.shouldHaveOneSpecialCharacter],
  ])('a new account with "%s"', async (password, expected) => {
    expect(await messageOf(forms.getRegistrationFormSchema(), 'password', { password })).toBe(expected);
  });

  const [current, chosen, other] = ['Actual-12', 'Nueva-123', 'Otra-1234'];
  // All three fields may stay empty, which means that the password isn't being changed. As soon as
  // one is filled, the others are needed.
  test.each([
    ['nothing to change', {}, {}],
    [
      'a new one is missing',
      { currentPassword: current },
      { newPassword: t('password.isRequired'), repeatNewPassword: t('password.isRequired') },
    ],
    [
      'the current one is missing',
      { newPassword: chosen, repeatNewPassword: chosen },
      { currentPassword: t('password.isRequired') },
    ],
    [
      'the repetition differs',
      { currentPassword: current, newPassword: chosen, repeatNewPassword: other },
      { repeatNewPassword: t('password.passwordMustMatch') },
    ],
    ['all is well', { currentPassword: current, newPassword: chosen, repeatNewPassword: chosen }, {}],
  ])('a change of password: %s', async (_name, values, expected) => {
    const empty = { currentPassword: '', newPassword: '', repeatNewPassword: '' };
    // The case's values are laid over three empty texts, as an untouched form would hold them. All
    // errors are compared, so a message under any other field fails the case.
    const { errors } = await fillIn(forms.changePasswordFormSchema, { ...empty, ...values });
    expect(errors).toEqual(expected);
  });
});

describe('cards', () => {
  const card = forms.cardFormSchema('EC');

  // Blanks in a card number don't count: the first has 14 digits, the second 13, the third 17. The
  // length of the cvv depends on how the card number begins: four digits for 3782, three for 4111.
  // A card is good through its last month, so 05/31 still passes in May 2031. 04/31 is over: the
  // single field blames the month, while of the two separate fields each reports its own half.
  // "05" alone has a valid month and lacks the year.
  test.each([
    ['cardNumber', { cardNumber: '4111 1111 1111 11' }, undefined],
    ['cardNumber', { cardNumber: '4111 1111 1111 1' }, says.minLength(14)],
    ['cardNumber', { cardNumber: '4111 1111 1111 1111 1' }, says.maxLength(16)],
    ['cvv', { cvv: '' }, says.onlyNumbers],
    ['cvv', { cvv: '123', cardNumber: '4111' }, undefined],
    ['cvv', { cvv: '123', cardNumber: '3782' }, says.stringLength(4)],
    ['cvv', { cvv: '1234', cardNumber: '4111' }, says.stringLength(3)],
    ['cardOwner', { cardOwner: 'Ana' }, says.atLeastTwoWords],
    ['cardOwner', { cardOwner: 'Ana 2' }, says.notNumbers],
    ['cardOwner', { cardOwner: 'Ana Núñez' }, undefined],
    ['expirationDate', { expirationDate: '05/31' }, undefined],
    ['expirationDate', { expirationDate: '04/31' }, says.month],
    ['expirationDate', { expirationDate: '13/33' }, says.month],
    ['expirationDate', { expirationDate: '05/42' }, says.year],
    ['expirationDate', { expirationDate: '05' }, says.year],
    ['expirationMonth', { expirationMonth: '04', expirationYear: '31' }, says.month],
    ['expirationMonth', { expirationMonth: '04', expirationYear: '' }, undefined],
    ['expirationYear', { expirationMonth: '05', expirationYear: '41' }, undefined],
    ['expirationYear', { expirationMonth: '04', expirationYear: '31' }, says.year],
  ])('%s of %j', async (field, values, expected) => {
    expect(await messageOf(card, field, values)).toBe(expected);
  });

  test('the month in which a card ends is over while the app stays open', async () => {
    const values = { expirationDate: '05/31' };
    expect(await messageOf(card, 'expirationDate', values)).toBeUndefined();
    // The schema was built before the clock moves to 1 June, so this holds only if the rules ask
    // for the date at every check and not once when they are made.
    jest.setSystemTime(new Date(2031, 5, 1));
    expect(await messageOf(card, 'expirationDate', values)).toBe(says.month);
    // The clock is shared with the tests that follow, so it goes back to the day set in
    // `beforeAll`.
    jest.setSystemTime(new Date(2031, 4, 15));
  });
});

describe('amounts', () => {
  // Exactly the order's amount is enough. The decimal sign must be a point with digits after it,
  // unlike in the tip below, which takes a comma too.
  test.each([
    ['10', undefined],
    ['10.', says.invalidCashValue],
    ['10,5', says.invalidCashValue],
    ['9.99', t('errors.amountMustBeGreaterThan', { amount: '$ 10.00' })],
    ['', says.required],
  ])('"%s" in cash for an order of 10', async (amount, expected) => {
    expect(await messageOf(forms.cashPaymentFormSchema(10, 'EC'), 'amount', { amount })).toBe(expected);
  });

  // The tip is handed in as a number. Blanks around it and text after it are dropped, so "3 USD"
  // becomes 3, but text before it leaves no number to read. Zero is a valid tip.
  test.each([
    ['', says.onlyNumbers, undefined],
    ['-1', says.greaterOrEqualThanZero, undefined],
    ['0', undefined, 0],
    [' 2.5 ', undefined, 2.5],
    ['2,50', undefined, 2.5],
    ['3 USD', undefined, 3],
    ['USD 3', says.onlyNumbers, undefined],
  ])('a tip of "%s"', async (amount, expected, submittedAmount) => {
    const { errors, submitted } = await fillIn(forms.tipFormSchema, { amount });
    expect(errors).toEqual(expected ? { amount: expected } : {});
    // The resolver hands in no values when there are errors, so the amount is looked at only in
    // the cases that pass.
    if (!expected) expect(submitted).toEqual({ amount: submittedAmount });
  });
});

describe('an address', () => {
  // Valid for Chile as it stands, so each case below changes just what it is about. The blanks in
  // `reference` and `instructions` are there for the last test of this group.
  const complete = {
    locationDetails: 'Av. Quito',
    secondaryStreet: '',
    reference: ' Casa azul ',
    nickname: 'HOME',
    phone: '912345678',
    number: '',
    other: '',
    instructions: ' as typed ',
  };

  // Blanks alone don't count as a house number. The Colombian case also brings a phone of its own,
  // so that the number is the one thing wrong. `secondaryStreet` is needed only when the second
  // line is visible, and `other` only when the nickname is OTHER.
  test.each([
    ['Chile has houses without a number', 'CL', undefined, {}, {}],
    [
      'the other countries do not',
      'CO',
      undefined,
      { phone: '3001234567', number: '  ' },
      { number: says.required },
    ],
    ['a second line is asked for', 'CL', { visible: true }, {}, { secondaryStreet: says.required }],
    ['a second line is hidden', 'CL', { visible: false }, {}, {}],
    ['a name of one’s own is missing', 'CL', undefined, { nickname: 'OTHER' }, { other: says.required }],
    ['no name is chosen', 'CL', undefined, { nickname: '' }, { nickname: t('errors.selectOneOption') }],
  ] as const)('%s', async (_name, country, secondLine, values, expected) => {
    const schema = forms.newAddressSchema(country, secondLine);
    expect((await fillIn(schema, { ...complete, ...values })).errors).toEqual(expected);
  });

  // `reference` has a rule that trims it. `instructions` has none, so it must come through
  // untouched instead of being dropped as an unknown field.
  test('is saved without the blanks around it, and with the fields that have no rule', async () => {
    const { submitted } = await fillIn(forms.newAddressSchema('CL'), complete);
    expect(submitted).toMatchObject({ reference: 'Casa azul', instructions: ' as typed ' });
  });
});

test('consents can stay open in Ecuador only', async () => {
  const open = { terms: false, policy: false, notifications: false };
  expect((await fillIn(forms.termsAndConditionsFormSchema('EC'), open)).errors).toEqual({});
  // Elsewhere terms and policy must be accepted, while notifications remain a free choice.
  expect((await fillIn(forms.termsAndConditionsFormSchema('CL'), open)).errors).toEqual({
    terms: says.required,
    policy: says.required,
  });
  // The sign-up step has its own schema, and an open policy must not stop an Ecuadorian there
  // either.
  const profile = { name: 'Ana', lastName: 'Paz', phone: '0991234567', terms: true, policy: false };
  expect((await fillIn(forms.secondStepFormSchema('EC'), profile)).errors).toEqual({});
});

describe('a new card begins with what is known', () => {
  const types = [
    { id: 'CC', name: 'Cédula' },
    { id: 'NIT', name: 'Nit' },
  ];
  // The Colombian's own CI_CO is passed over for the first type the provider names, CC. Without an
  // answer from the provider the field starts empty. The others take the second holder type of
  // their country, the Venezuelan because a RIF isn't among those types.
  test.each([
    ['a Colombian, from the provider', 'CO', { documentType: 'CI_CO' }, types, 'CC', false],
    ['a Colombian, before the provider has answered', 'CO', {}, undefined, '', false],
    ['an Ecuadorian without a document', 'EC', {}, undefined, 'RUC', true],
    ['a Chilean without a document', 'CL', {}, undefined, 'PASSPORT', true],
    [
      'a Venezuelan with a document that cards do not know',
      'VE',
      { documentType: 'RIF' },
      undefined,
      'OTHER',
      true,
    ],
  ] as const)('%s', (_name, country, user, providerTypes, cardDocumentType, isOwn) => {
    // A missing list stays `undefined`, which stands for a provider that hasn't answered yet. No
    // case gives a name, so `cardOwner` is just the blank between first and last name.
    expect(
      forms.getCardFormDefaultValuesUtility(country, user, undefined, providerTypes && [...providerTypes]),
    ).toMatchObject({ cardDocumentType, sameInfoInCard: isOwn, saveEsitefCard: isOwn, cardOwner: ' ' });
  });
});
