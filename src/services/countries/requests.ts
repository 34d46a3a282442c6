import { type Country } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { requestData } from '../request';

export async function fetchCountries(): Promise<Country[]> {
  // The first thing the app asks is a country: without any to choose from, nobody would get further.
  if (__DEV__ && shouldMock) return answerLater(() => [...CONSTANTS.TESSAL.COUNTRIES]);
  return requestData({ url: '/api/countries', isPublic: true });
}
