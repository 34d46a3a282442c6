import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';

/** What the first picture needs, beside the scripts that the page names itself. */
const needed = [
  { pattern: /^WholeApp-.*\.js$/, hint: 'as="script"' },
  { pattern: /^Barlow.*\.ttf$/, hint: 'as="font" type="font/ttf" crossorigin' },
];

/** Lets a browser fetch at once what it would otherwise learn of only from the first script. */
export function announceEarlyFiles(folder: string): void {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true });
  const links = needed.flatMap(({ pattern, hint }) =>
    files
      .filter(({ name }) => pattern.test(name))
      .map(({ parentPath, name }) => `/${relative(folder, join(parentPath, name))}`)
      .map((address) => `<link rel="preload" ${hint} href="${address}"/>`),
  );
  const page = join(folder, 'index.html');
  writeFileSync(page, readFileSync(page, 'utf8').replace('</body>', `${links.join('')}</body>`));
}
