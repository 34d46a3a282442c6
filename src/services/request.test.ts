/*
 * Runs failures of many kinds through `getFailureText` and compares the sentence that comes out.
 * The first table takes each failed request three ways: as it is, through `toRequestError` and
 * through `toBackEndMessage`. The second table holds what needs no such conversion, from a bare
 * body to nothing. `ours` is the fallback in both.
 */
import { AxiosError, type AxiosResponse } from 'axios';

import { CartEngineError } from '@/platform/cartEngine';
import { getFailureText, ReadableError } from '@/utils/failures';

import { toBackEndMessage, toRequestError, toText } from './request';

/**
 * Only `status` and `data` are filled in, so the conversions have nothing else of the response to
 * go by.
 */
const answer = (status: number, data: unknown) =>
  new AxiosError(`Request failed with status code ${status}`, undefined, undefined, undefined, {
    status,
    data,
  } as AxiosResponse);

const ours = 'The request failed, try again later';
const expired = { code: '410', message: 'El cupón ha expirado' };
/**
 * Has both a general message and a refused field; the field's `value` is what the customer should
 * read.
 */
const refused = { message: 'Revisa los datos', warning: [{ field: 'name', value: 'Falta el nombre' }] };

test.each([
  ['no connection', new AxiosError('Network Error'), ours],
  ['a gateway that answers for the back end', answer(502, '<html>Bad Gateway</html>'), ours],
  ['a back end that broke down', answer(500, { message: 'Cannot read properties of undefined' }), ours],
  ['what it says to engineers', answer(400, { error: 'Bad Request', message: 'lat must be a number' }), ours],
  ['what it says to the customer', answer(410, expired), expired.message],
  ['the first field that it refused', answer(422, refused), 'Falta el nombre'],
])('%s reads as a sentence, however the request fails', (_name, failure, text) => {
  // `toBackEndMessage` can put the body's words, such as "lat must be a number", into the error's
  // `message`. Expecting one text three times proves that they don't reach the customer that way.
  expect(
    [failure, toRequestError(failure), toBackEndMessage(failure)].map((error) => getFailureText(error)),
  ).toEqual([text, text, text]);
});

test.each([
  ['the body itself', refused, 'Falta el nombre'],
  ['a text of our own', new ReadableError('Agrega un producto'), 'Agrega un producto'],
  [
    'a request that has its text',
    toText('errors.geo')(answer(500, {})),
    'We have problems getting your location',
  ],
  ['a fault of ours', new TypeError('undefined is not a function'), ours],
  ['a cart that was changed meanwhile', new CartEngineError('There is no shopping cart'), ours],
  ['nothing', undefined, ours],
])('%s reads as a sentence', (_name, failure, text) => {
  expect(getFailureText(failure)).toBe(text);
});
