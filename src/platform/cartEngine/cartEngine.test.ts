/*
 * Checks which headers the cart engine's requests carry and how a refusal comes back to the
 * caller. Only the adapter of the HTTP client is replaced, so headers and errors take their real
 * path without a network.
 */
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { httpClient } from '../backEnd';
import { redeemCoupon } from '.';

jest.mock('../identity', () => ({ getIdToken: async () => 'fresh' }));
jest.mock('../documents', () => ({}));

const owner = { anonymous: false, accountId: 1, customerId: 'ana', apiURL: 'http://back.end' };

const answer = (status: number, data: object) => {
  const asked: InternalAxiosRequestConfig[] = [];
  // The client is shared, so this adapter stays until the next `answer` replaces it.
  httpClient.defaults.adapter = async (config) => {
    asked.push(config);
    const response = { status, data, statusText: '', headers: {}, config };
    if (status < 400) return response;
    // Axios leaves it to the adapter to reject a bad status.
    throw new AxiosError('Request failed', 'ERR_BAD_REQUEST', config, {}, response);
  };
  return asked;
};

test('a call says anew who asks, and keeps what else the caller had to say', async () => {
  const asked = answer(200, { data: [] });
  await redeemCoupon(owner, 'PAPAS', new Headers({ Authorization: 'Bearer old', channelId: '3' }));
  const headers = asked[0]?.headers;
  expect([headers?.get('Authorization'), headers?.get('channelId')]).toEqual(['Bearer fresh', '3']);
});

test('a refusal carries the words and the status of the back end', async () => {
  // The code is the response's 409, not the `ERR_BAD_REQUEST` that axios puts on its error.
  answer(409, { message: 'Cupón ya canjeado' });
  await expect(redeemCoupon(owner, 'PAPAS')).rejects.toMatchObject({
    message: 'Cupón ya canjeado',
    code: 409,
  });
});
