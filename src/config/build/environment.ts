import { existsSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { parseEnv } from 'node:util';

function readSettings(name: string): NodeJS.Dict<string> {
  const file = resolve(__dirname, '../../..', name);
  return existsSync(file) ? parseEnv(readFileSync(file, 'utf8')) : {};
}

const defaults = readSettings('.env.example');
/**
 * Expo would read `.env` only after it has asked for the app's configuration, and refuses a file that sets `ENV`.
 * What is built for tests has a file of its own.
 */
const chosen = readSettings(process.env.SETTINGS_FILE || '.env');

/** A setting of the environment, else of `.env`, or what `.env.example` says while both leave it open. */
export function getSetting(name: string): string {
  const value = (process.env[name] ?? chosen[name]) || defaults[name];
  if (value === undefined) throw new Error(`.env.example doesn't list the setting ${name}.`);
  return value;
}

export const isProduction = () => getSetting('ENV') === 'production';

const toNameOfEnvironment = (name: string) => `${name}_${isProduction() ? 'PRODUCTION' : 'STAGING'}`;

/** A setting that production and staging builds have each for themselves. */
export const getSettingOfEnvironment = (name: string) => getSetting(toNameOfEnvironment(name));

/** Whether accounts, documents and live values are at a Firebase project. */
export const hasProject = () => Boolean(getSetting('FIREBASE_PROJECT_ID'));

/** A project mails links of its own domain, unless somebody has given it another one. */
export function getLinkDomainOfProject(): string {
  const name = toNameOfEnvironment('SIGN_IN_LINK_DOMAIN');
  const domain = getSetting(name);
  return domain === defaults[name] ? '' : domain;
}

/** Settings that production takes and nobody has replaced. A project's links need no domain but its own. */
const getExamplesLeft = (): string[] =>
  Object.keys(defaults).filter(
    (name) =>
      defaults[name] &&
      getSetting(name) === defaults[name] &&
      !name.endsWith('_STAGING') &&
      !(hasProject() && name === toNameOfEnvironment('SIGN_IN_LINK_DOMAIN')),
  );

/** A made-up key builds as well as a real one, and fails only for customers. */
export function tellOfExamples(): void {
  const names = isProduction() ? getExamplesLeft() : [];
  if (names.length > 0)
    console.warn(
      `\nThis production build still has the values of .env.example for\n  ${names.join('\n  ')}\n`,
    );
}
