/*
 * Follows a failure from notify to the request body that would leave the phone. Fake timers and a
 * replaced fetch let each test read that body without a network.
 */
import { AxiosError, AxiosHeaders } from 'axios';

import { notify } from './notify';

const sent = jest.fn();
beforeEach(() => {
  jest.useFakeTimers();
  sent.mockReset();
  global.fetch = (_url, request) => {
    sent(request?.body);
    return Promise.resolve({ status: 200 } as Response);
  };
});
afterEach(() => jest.useRealTimers());

/** What left the phone for one report. */
function reportOf(...reported: Parameters<typeof notify>) {
  // The report waits for a timer, so pending timers must run before the body can be read. With
  // nothing sent, body and event are both undefined.
  notify(...reported);
  jest.runOnlyPendingTimers();
  const body: string | undefined = sent.mock.calls[0]?.[0];
  return { body, event: body && JSON.parse(body).events[0] };
}

test.each([
  ['a text', 'Timeout'],
  ['an error, whose own name gives way', new TypeError('Timeout')],
])('%s is reported under the operation that failed', (_name, error) => {
  expect(reportOf(error, 'Fetch stores', 'Stores service hooks').event).toMatchObject({
    name: 'Fetch stores',
    payload: { message: 'Timeout', context: 'Stores service hooks' },
  });
});

// The secrets sit in the request header, the request data and the response data, so the whole body
// is searched for them, not just the payload.
test('a failed request is reported without the token and the password it carried', () => {
  const config = { headers: new AxiosHeaders({ Authorization: 'Bearer t0ken' }), data: 'pa55word' };
  const refused = { status: 403, statusText: '', headers: {}, config, data: { message: 'pa55word' } };
  const error = new AxiosError('Request failed with status code 403', 'E', config, {}, refused);
  const { body, event } = reportOf(error, 'Login');
  expect(event.payload).toMatchObject({ message: 'Request failed with status code 403', status: 403 });
  expect(body).not.toMatch(/t0ken|pa55word/);
  // The report goes by the name "Login", but the caller's own error keeps its name.
  expect(error.name).toBe('AxiosError');
});

// Neither undefined nor a plain object with a code is a text or an Error, so fetch is not called.
test('what is no failure is no report', () => {
  expect(reportOf(undefined).body).toBeUndefined();
  expect(reportOf({ code: 1 }).body).toBeUndefined();
});
