/*
 * Signs in with Google through the browser's variant of `openPage`, with a made-up window and
 * made-up messages. The tests share the one lock that allows a single open page, so each sign-in
 * has to end before the next test begins.
 */
import { settings } from '@/config/settings';

import { google } from '.';

jest.mock('./openPage', () => jest.requireActual('./openPage.web'));

/**
 * Messages count only from the origin of `settings.IDENTITY_URL`, so the two must agree.
 */
const provider = 'http://localhost:4000';
const messages = new EventTarget();

/** What the app needs of a browser: it opens a window, and windows can speak to it. */
const browser = {
  open: jest.fn(),
  location: { origin: 'http://localhost:8081' },
  addEventListener: messages.addEventListener.bind(messages),
  removeEventListener: messages.removeEventListener.bind(messages),
};
Object.assign(window, browser);

function openProviderPage() {
  const page = { closed: false, close: jest.fn() };
  browser.open.mockReturnValue(page);
  // Unless told otherwise, a message has the right window and the right origin; each forged one
  // changes just one of them.
  const say = (token: string, { source = page as unknown, origin = provider } = {}) =>
    messages.dispatchEvent(Object.assign(new Event('message'), { data: { token }, source, origin }));
  return { page, say };
}

test('only the window that the app has opened at the provider may bring a credential', async () => {
  const { page, say } = openProviderPage();
  // The listener is in place as soon as this call returns its promise, so the messages can follow
  // at once.
  const signIn = google.signIn();
  say('forged', { source: window });
  say('forged', { origin: 'https://evil.example' });
  say('real');

  expect(await signIn).toEqual({ providerId: 'google.com', token: 'real' });
  expect(page.close).toHaveBeenCalled();
});

test('one sign-in at a time, and a closed window is a cancelled one', async () => {
  const { page } = openProviderPage();
  const signIn = google.signIn();
  await expect(google.signIn()).rejects.toMatchObject({ code: 'inProgress' });

  // Noticed at the next look at the window, at most about 300 ms later.
  page.closed = true;
  await expect(signIn).rejects.toMatchObject({ code: 'cancelled' });
});

test('a blocked window means that the sign-in is not available', async () => {
  browser.open.mockReturnValue(null);
  await expect(google.signIn()).rejects.toMatchObject({ code: 'unavailable' });
});

test('without a page that shows the accounts, nothing opens', async () => {
  // Forgets the windows that earlier tests have opened, which would count below.
  browser.open.mockClear();
  const address = jest.replaceProperty(settings, 'IDENTITY_URL', '');
  await expect(google.signIn()).rejects.toMatchObject({ code: 'unavailable' });
  expect(browser.open).not.toHaveBeenCalled();
  address.restore();
});
