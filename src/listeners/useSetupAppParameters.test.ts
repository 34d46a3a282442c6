/*
 * Checks decideSupport as a table of inputs and results, and the hook by way of mocked documents
 * and analytics. Both mocks write into the same mockLog, which makes the order of closing,
 * counting and opening comparable across modules. mockFollowers keeps the listener of each path,
 * so a test delivers a document by calling it.
 */
import { type CountryCode, type UpdateSupport } from '@crunvo/records';
import { act, renderHook } from '@testing-library/react-native';

import { CHILE, ECUADOR } from '@/config/countries';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { decideSupport, useSetupAppParameters } from './useSetupAppParameters';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outside variables only if their
 * names begin with "mock". Renaming these two would break the file.
 */
const mockLog: string[] = [];
const mockFollowers = new Map<string, (data: unknown) => void>();
jest.mock('@/platform/documents', () => ({
  followDocument: (path: string, listener: (data: unknown) => void) => {
    mockLog.push(`open ${path}`);
    mockFollowers.set(path, listener);
    return () => mockLog.push(`close ${path}`);
  },
}));

jest.mock('@/analytics', () => ({
  updateProvidersConfig: (currency: string) => mockLog.push(`count in ${currency}`),
}));

test.each<[string, UpdateSupport, CountryCode, object]>([
  [
    'a country out of service closes, even with an old build',
    { outOfService: true, disabledCountries: ['EC'], versionCode: 999 },
    'EC',
    { show: true, type: 'OUT_OF_SERVICE' },
  ],
  [
    'another country stays open',
    { outOfService: true, disabledCountries: ['CL'], versionCode: 1 },
    'EC',
    { show: false },
  ],
  ['out of service without a list closes nobody', { outOfService: true }, 'EC', { show: false }],
  [
    'an emptied list of countries does not stop a demanded update',
    { outOfService: true, disabledCountries: null, versionCode: 132 },
    'EC',
    { show: true, type: 'UPDATE' },
  ],
  ['the oldest build still served needs no update', { versionCode: 131 }, 'EC', { show: false }],
  ['an older build has to update', { versionCode: 132 }, 'EC', { show: true, type: 'UPDATE' }],
])('%s', (_name, support, country, expected) => {
  expect(decideSupport(support, country)).toEqual(expected);
});

test('a change of country closes both documents before the next two open, and a missing one is told, but changes nothing', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  useCountriesStore.getState().setSelectedCountry(ECUADOR);
  const { unmount } = renderHook(() => useSetupAppParameters());
  act(() => mockFollowers.get('appParameters/EC')?.({ homeTitle: 'Hola' }));
  // Emptied in place, because the mocks hold on to this very array. What Ecuador logged on opening
  // is dropped.
  mockLog.length = 0;

  // React runs the cleanups of all changed effects before any new effect, so both closings come
  // before the count in CLP, although the currency effect is declared first.
  act(() => useCountriesStore.getState().setSelectedCountry(CHILE));
  expect(mockLog).toEqual([
    'close appParameters/EC',
    'close appParameters/updateSupport',
    'count in CLP',
    'open appParameters/CL',
    'open appParameters/updateSupport',
  ]);
  act(() => mockFollowers.get('appParameters/CL')?.(undefined));
  expect(useAppParametersStore.getState().appParameters).toEqual({ homeTitle: 'Hola' });
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('appParameters/CL'));
  unmount();
});
