import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { parseEnv } from 'node:util';

const defaults = parseEnv(readFileSync(resolve(__dirname, '../../../.env.example'), 'utf8'));

/** A setting of the environment, or what `.env.example` says while the environment leaves it open. */
export function getSetting(name: string): string {
  const value = process.env[name] || defaults[name];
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
export const getLinkDomainOfProject = () => process.env[toNameOfEnvironment('SIGN_IN_LINK_DOMAIN')] ?? '';
