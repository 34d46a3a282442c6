import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';

/** What the first picture needs, beside the scripts that the page names itself. */
const needed = [
  { pattern: /^WholeApp-.*\.js$/, hint: 'as="script"' },
  { pattern: /^Barlow.*\.ttf$/, hint: 'as="font" type="font/ttf" crossorigin' },
];

/** Only maps have a style sheet. As one for printers it holds up no picture, and counts once it has come. */
const letStylesWait = (page: string) =>
  page
    .replace(/<link rel="preload"[^>]+as="style">/g, '')
    .replace(/(<link rel="stylesheet"[^>]+)>/g, `$1 media="print" onload="this.media='all'">`);

/** Lets a browser fetch at once what it would otherwise learn of only from the first script, and the rest later. */
export function orderFiles(folder: string): void {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true });
  const links = needed.flatMap(({ pattern, hint }) =>
    files
      .filter(({ name }) => pattern.test(name))
      .map(({ parentPath, name }) => `/${relative(folder, join(parentPath, name))}`)
      .map((address) => `<link rel="preload" ${hint} href="${address}"/>`),
  );
  const page = join(folder, 'index.html');
  const html = letStylesWait(readFileSync(page, 'utf8'));
  writeFileSync(page, html.replace('</body>', `${links.join('')}</body>`));
}
