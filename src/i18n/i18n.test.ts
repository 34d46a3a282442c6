/*
 * Checks the text tables and the lookup built on them. Some tests flatten both languages into maps
 * from dotted path to text and compare these; the others load the lookup afresh for a given device
 * language and read texts through it. Together they hold the two languages to the same paths and
 * placeholders, apart from a short list of exceptions.
 */
import { en } from './en';
import { es } from './es';
import type { t } from '.';

type Table = { [name: string]: string | Table };

/**
 * Walks down the table and gathers the path on the way: { stores: { today: 'Hoy' } } gives
 * ['stores.today', 'Hoy'].
 */
const flatten = (table: Table, path = ''): [string, string][] =>
  Object.entries(table).flatMap(([name, text]) =>
    typeof text === 'string' ? [[path + name, text]] : flatten(text, `${path}${name}.`),
  );

const spanish = new Map(flatten(es));
const english = new Map(flatten(en));

/** The lookup as it answers on a device whose language is set to `languageTag`. */
function startIn(languageTag: string): typeof t {
  // The language is settled once, when the module loads. Without the reset, a second call would
  // get the lookup of the first.
  jest.resetModules();
  jest.doMock('expo-localization', () => ({ getLocales: () => [{ languageTag }] }));
  return jest.requireActual('.').t;
}

test.each([
  ['es-CO', 'Reintentar'],
  ['es', 'Reintentar'],
  ['en-US', 'Retry'],
  ['en', 'Retry'],
  ['fr-FR', 'Reintentar'],
  ['pt-BR', 'Reintentar'],
])('a device in %s reads "%s"', (languageTag, text) => {
  expect(startIn(languageTag)('retry')).toBe(text);
});

test('an English device reads nothing in Spanish', () => {
  expect([...spanish.keys()].filter((key) => !english.has(key))).toEqual([]);
  // The listed words carry no accent, so the letters alone would miss them.
  const isSpanish = (text: string) => /[áéíóúñ¿¡]|\b(abierto|cerrado|abre|cierra)\b/i.test(text);
  expect([...english].filter(([, text]) => isSpanish(text))).toEqual([]);
});

test('values are written into a text exactly as they are', () => {
  const t = startIn('es-EC');
  expect(t('stores.nearYou', { distance: 2, unit: 'km' })).toBe('2km Cerca de ti');
  expect(t('errors.wrongPickupTime', { minTime: '11:30', closeTime: '22:00' })).toBe(
    'Debes seleccionar una hora entre 11:30 y 22:00',
  );
  // Made of what an escape, a replacement pattern, a second interpolation or a nested lookup would
  // alter.
  const storeName = `Pollo & Papas <"D'Oro"> $& {{unit}} $t(retry)`;
  expect(t('headerScreen.pickupNotificationReminder', { storeName })).toContain(`en ${storeName}, recuerda`);
});

test('fragments bring the spaces that join them to a value', () => {
  for (const table of [spanish, english]) {
    for (const key of [
      'common.and',
      'secondStep.and',
      'secondStep.of',
      'secondStep.the',
      'secondStep.the2',
    ]) {
      expect(table.get(key)).toMatch(/^ \S+ $/);
    }
    for (const key of [
      'common.when',
      'common.openTo',
      'common.acceptingTerms',
      'common.discountDetails1',
      'checkEmailVerification.instructions1',
      'checkEmailVerification.help',
      'terms.confirmIHaveReadAndAccept',
      'terms.acceptOrConfig',
      'terms.privacyPolicyDescription',
      'terms.withdrawConsent',
    ]) {
      expect(table.get(key)).toMatch(/\S $/);
    }
    expect(table.get('common.discountDetails2')).toMatch(/^ \S/);
    expect(table.get('verifyPhone.sendEmail')).toMatch(/^ \S/);
  }
});

test('Spanish has all texts of English, but for the known few', () => {
  // The list is exact: translating one of these texts also means taking it out here.
  expect([...english.keys()].filter((key) => !spanish.has(key)).sort()).toEqual([
    'errors.providerMap',
    'errors.shouldHave',
    'secondStep.receiveNotifications',
  ]);
});

test('a text takes the same values in both languages', () => {
  // Sorted, because word order may differ between languages; only the names and how often they
  // occur count.
  const placeholders = (text = '') => (text.match(/{{\w+}}/g) ?? []).sort();
  const differing = [...spanish.keys()].filter(
    (key) =>
      english.has(key) && placeholders(spanish.get(key)).join() !== placeholders(english.get(key)).join(),
  );
  expect(differing).toEqual([]);
});
