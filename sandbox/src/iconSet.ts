import { readFileSync } from 'node:fs';

const file = 'node_modules/@iconify-json/fluent-emoji-flat/icons.json';

/** Read, not imported: the sandbox would compile its nine megabytes at every start. */
const { icons } = JSON.parse(readFileSync(file, 'utf8')) as {
  icons: Partial<Record<string, { body: string }>>;
};

/** A drawing of the icon set by its name, in a square of 32. */
export const findIcon = (name: string): string | undefined => icons[name]?.body;
