import { randomBytes } from 'node:crypto';

import { ApiError } from '../apiError';
import { escapeHtml, renderHiddenFields, renderPage, servePages } from '../html';
import { type Sandbox } from '../server';
import { getReadyMadePeople, isProviderId, type ProviderPerson, providers } from './providers';
import { leadsToApp } from './returnAddress';
import { type Vouchers } from './vouchers';

/** What the app asks of the provider's page, carried along until the customer has chosen. */
interface Question {
  provider: string;
  /** Where the answer goes: a page of the app gets it as a message, any other address in its query. */
  returnTo: string;
  /** What the app asks to know, in the provider's words. */
  scope?: string;
  /** Google wants to know which app asks. */
  clientId?: string;
}

type Choice = Question & Omit<ProviderPerson, 'providerId'> & { choice: string };

/** The pages that a customer sees outside the app: a provider's choice of accounts, and a new password. */
export function addIdentityPages({ http, identities }: Sandbox, vouchers: Vouchers): void {
  void http.register(async (pages) => {
    servePages(pages);

    /** What the app gets when somebody has chosen an account. */
    const grant = (person: ProviderPerson): Record<string, string> => {
      const nonce = randomBytes(16).toString('hex');
      const token = vouchers.issue('providerAccount', { person, nonce });
      return { token, nonce, givenName: person.givenName, familyName: person.familyName };
    };

    const chooser = '/identity/choose-account';
    pages.get<{ Querystring: Question }>(chooser, async ({ query }) => renderChooser(query));
    pages.post<{ Body: Choice }>(chooser, async (request, reply) => {
      const { provider, returnTo, choice, ...other } = request.body;
      if (!isProviderId(provider) || !leadsToApp(returnTo, request))
        throw new ApiError(400, { message: 'Unknown provider or return address' });

      const person =
        choice === 'other' ? other : getReadyMadePeople(provider).find(({ email }) => email === choice);
      const answer = person ? grant({ providerId: provider, ...person }) : {};
      return returnTo.startsWith('http')
        ? renderAnswer(answer, new URL(returnTo).origin)
        : reply.redirect(`${returnTo}?${new URLSearchParams(answer)}`, 303);
    });

    const newPassword = '/identity/new-password';
    pages.get<{ Querystring: { key: string } }>(newPassword, async ({ query: { key } }) =>
      vouchers.find('newPassword', key) ? renderPasswordForm(key) : usedLink,
    );
    pages.post<{ Body: { key: string; password: string } }>(newPassword, async ({ body }) => {
      const found = vouchers.find('newPassword', body.key);
      if (!found) return usedLink;
      try {
        await identities.replacePassword(found.uid, body.password);
      } catch (error) {
        return renderPasswordForm(body.key, (error as Error).message);
      }
      vouchers.spend(body.key);
      return renderPage('Your password has been changed', '<p>Go back to the app and sign in with it.</p>');
    });
  });
}

function renderChooser({ provider, returnTo, scope, clientId }: Question): string {
  if (!isProviderId(provider)) throw new ApiError(404, { message: 'Unknown provider' });
  if (provider === 'google.com' && !clientId)
    throw new ApiError(400, { message: 'The app has no client id' });
  const form = (content: string) =>
    `<form method="post">${renderHiddenFields({ provider, returnTo })}${content}</form>`;
  const people = getReadyMadePeople(provider).map(
    ({ givenName, familyName, email, hidesEmail }) =>
      `<button name="choice" value="${email}">${givenName} ${familyName}<small>${hidesEmail ? 'keeps the e-mail private' : email}</small></button>`,
  );
  return renderPage(
    `Choose your ${providers[provider].name} account`,
    `${scope ? `<p>Crunvo asks for: ${escapeHtml(scope)}</p>` : ''}
    ${form(people.join(''))}
    <h2>Another account</h2>
    ${form(`
      <label>First name <input name="givenName" required></label>
      <label>Last name <input name="familyName" required></label>
      <label>E-mail <input name="email" type="email" required></label>
      <button name="choice" value="other">Continue</button>`)}
    ${form('<button name="choice" value="none">Cancel</button>')}`,
  );
}

/** Hands the answer to the page of the app that has opened this one. */
function renderAnswer(answer: Record<string, string>, appOrigin: string): string {
  const [message, origin] = [answer, appOrigin].map((data) =>
    JSON.stringify(data).replaceAll('<', '\\u003c'),
  );
  return renderPage('Back to the app', `<script>window.opener?.postMessage(${message}, ${origin});</script>`);
}

const usedLink = renderPage('This link no longer works', '<p>Ask for a new one in the app.</p>');

const renderPasswordForm = (key: string, refusal = '') =>
  renderPage(
    'Choose a new password',
    `<form method="post">${renderHiddenFields({ key })}
      <label>New password <input name="password" type="password" autocomplete="new-password" required></label>
      <p role="alert">${escapeHtml(refusal)}</p>
      <button>Save password</button>
    </form>`,
  );
