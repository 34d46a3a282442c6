import { type ProviderCredential } from './identity';
import { runSandbox } from './ownSandbox.fixture';

const lucia = 'lucia.andrade@example.com';

/**
 * Runs what stands behind accounts, documents and live values while the tests of a file run. With a Firebase project
 * `ownWorld.fixture.firebase.ts` takes its place, as it does behind the app.
 */
export function runWorld() {
  const { url, start, stop, ask, demandFault } = runSandbox({ isLasting: true });
  return {
    /** Known once the world runs. */
    getSettings: () => ({
      IDENTITY_URL: url,
      LIVE_DATA_URL: url,
      SIGN_IN_CONTINUE_URL: 'http://localhost:8081/magic-link',
    }),
    start,
    /** Nobody answers until it is started again. Nothing is forgotten. */
    stop,
    forgetAccounts: () => ask('POST', 'control/reset'),
    /** Whoever asks for an account is told that the service is unwell. */
    breakAccounts: () => demandFault({ kind: 'status', path: '/identity/*', status: 503 }),
    delayPasswords: (milliseconds: number) =>
      demandFault({ kind: 'slow', path: '/identity/sign-in/password', milliseconds }),
    /** Gives the number of ID tokens that have been renewed since. */
    async watchRenewals() {
      await demandFault({ kind: 'slow', path: '/identity/tokens', milliseconds: 50, times: 9 });
      return async () => 9 - (await ask<[{ times: number }]>('GET', 'control/faults'))[0].times;
    },
    /** The link of the only mail. */
    readMail: async () => (await ask<[{ link: string }]>('GET', 'control/mails'))[0].link,
    /** The code of the only text message. */
    readPhoneCode: async () => (await ask<[{ text: string }]>('GET', 'control/texts'))[0].text.slice(0, 6),
    /** What Google gives the app for Lucía Andrade. */
    async getGoogleCredential() {
      const returnTo = 'crunvo://googleusercontent';
      const reply = await fetch(`${url}/identity/choose-account`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
        body: String(new URLSearchParams({ provider: 'google.com', returnTo, choice: lucia })),
        redirect: 'manual',
      });
      const { token = '', nonce } = Object.fromEntries(
        new URL(reply.headers.get('location') ?? '').searchParams,
      );
      return { providerId: 'google.com', token, nonce };
    },
    /** As the back end does when an order moves on; nothing takes away what stands there. */
    writeValue: (path: string, value?: object) => ask('PUT', `control/live-values/${path}`, { value }),
  };
}

type Sandbox = ReturnType<typeof runWorld>;

export type World = Omit<Sandbox, 'getGoogleCredential' | 'readPhoneCode'> & {
  getGoogleCredential: () => Promise<ProviderCredential>;
  /** Absent where no code can be sent. */
  readPhoneCode?: () => Promise<string>;
};
