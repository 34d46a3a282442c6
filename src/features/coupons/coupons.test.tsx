/*
 * Tests how a ticket words the conditions of a benefit, how it reports being selected, and how the
 * wallet is filtered and sorted for a service. benefitOf supplies a small default benefit, and
 * each case overrides only the fields it is about.
 */
import { type Benefit, type BenefitRule } from '@crunvo/records';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { filterBenefitsByCatalogueId } from './benefits/filterBenefits';
import { BenefitItem } from './cart/BenefitItem';

// Jest hoists these mocks above the imports, so they are in place before BenefitItem loads.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('expo-localization', () => ({ getLocales: () => [{ languageTag: 'es-EC' }] }));

/**
 * The cast lets the tests leave out required fields; code that starts to read another one will
 * find it undefined here.
 */
const benefitOf = (more: Partial<Benefit> = {}) =>
  ({
    benefitId: 7,
    title: 'Papas',
    description: 'Gratis',
    rules: [],
    createdAt: '',
    ...more,
  }) as unknown as Benefit;
const onDay = (days: string): BenefitRule => ({ type: 'DAYS', days });

// The closing `$` in the first pattern fails a delivery ticket that goes on to name a second
// service.
test.each<[string, Partial<Benefit>, RegExp]>([
  ['delivery only', { channelId: 1 }, /^Exclusivo Domicilio$/],
  ['pick-up only', { channelId: 3 }, /^Exclusivo CRUNVO Express/],
  ['every service', { channelId: 0 }, /^Exclusivo Domicilio y CRUNVO Express/],
  ['Sundays', { rules: [onDay('7')] }, /Aplicable cada domingo$/],
  ['any day, from a least total', { rules: [{ type: 'TOTAL' }, onDay('1')] }, /tienda\)$/],
])('a ticket says that it is good for %s', (_name, benefit, text) => {
  render(<BenefitItem benefit={benefitOf(benefit)} />);
  expect(screen.getByText(text)).toBeVisible();
  // Nobody knows until when.
  expect(screen.queryByText(/Válido/)).toBeNull();
});

test('a second tap lets go of a benefit', () => {
  const select = jest.fn();
  const benefit = benefitOf();
  const { rerender } = render(<BenefitItem benefit={benefit} setSelectedBenefit={select} />);
  fireEvent.press(screen.getByRole('radio'));
  // Plays the parent's part: the ticket is told that it is selected, and only then does a press
  // report undefined.
  rerender(<BenefitItem benefit={benefit} isSelected setSelectedBenefit={select} />);
  fireEvent.press(screen.getByRole('radio'));
  expect(select.mock.calls).toEqual([[benefit], [undefined]]);
});

test('the wallet of a service begins with the newest benefit, and leaves out those of the other', () => {
  const wallet = [
    benefitOf({ benefitId: 1, createdAt: '2026-01-01', channelId: 3 }),
    benefitOf({ benefitId: 2, createdAt: '2026-03-01', channelId: 1 }),
    benefitOf({ benefitId: 3, createdAt: '2026-02-01' }),
  ];
  const idsFor = (catalogueId: string) =>
    filterBenefitsByCatalogueId(wallet, catalogueId)?.map(({ benefitId }) => benefitId);
  // Benefit 3 names no channel and so appears for both services, after the newer 2 and before the
  // older 1.
  expect([idsFor('1'), idsFor('3')]).toEqual([
    [2, 3],
    [3, 1],
  ]);
});
