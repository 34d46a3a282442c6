import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';

import { pause } from './waiting';

/**
 * Whether requests answer from sample records. Production never does, whatever the switch says.
 *
 * A request with a sample answer begins so:
 *
 *     if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockUser(uid));
 *
 * `__DEV__` belongs in that very line, and `./mocks` is imported nowhere else: the bundler then leaves out the
 * branch, and with it every sample record and its builder, from all builds but a developer's.
 */
export const shouldMock: boolean = settings.ENV !== 'production' && CONSTANTS.API.MOCK_SERVICES;

/** A sample answer takes its time like a real one, so that loading states can be seen. */
export async function answerLater<T>(answer: () => T | Promise<T>): Promise<T> {
  await pause(1000);
  return answer();
}
