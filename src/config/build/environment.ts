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

/** A setting that production and staging builds have each for themselves. */
export const getSettingOfEnvironment = (name: string) =>
  getSetting(`${name}_${isProduction() ? 'PRODUCTION' : 'STAGING'}`);
