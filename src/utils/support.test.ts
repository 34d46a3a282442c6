/*
 * Checks both paths of callSupport with the dialler, the report and the toast replaced by mocks.
 */
import Toast from 'react-native-toast-message';

import { callPhone } from '@/platform/links';

import { notify } from './notify';
import { callSupport } from './support';

jest.mock('react-native-toast-message', () => ({ show: jest.fn() }));
// Rejects as a failing dialler would; callSupport has to catch this itself, since it returns no
// promise.
jest.mock('@/platform/links', () => ({ callPhone: jest.fn(async () => Promise.reject(new Error('none'))) }));
jest.mock('./notify', () => ({ notify: jest.fn() }));

test('help is a call away, and a country without a number says so', () => {
  callSupport('1800 123');
  expect(callPhone).toHaveBeenCalledWith('1800 123');
  expect(notify).not.toHaveBeenCalled();

  // Runs second because the mocks keep their calls.
  callSupport(undefined);
  expect(notify).toHaveBeenCalledWith(expect.any(Error), 'Call support', 'Common utils');
  expect(Toast.show).toHaveBeenCalledWith({ type: 'error', text1: 'Contact phone needs to be defined' });
});
