import { type Browser, chromium } from '@playwright/test';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

import { measureMenu } from './bench/menu';
import { measureTaps } from './bench/taps';
import { ensureChromium, findChromium } from './support/chromium';
import { buildWebApp } from './support/expo';
import { findFreePort } from './support/processes';
import { startSandbox } from './support/sandbox';

/** Enough that one slow run decides nothing. */
const runs = 15;
/** The start-up waits this long on purpose, so that the fonts are there before the first picture. */
const deliberateWait = 200;
/** Many guests' phones are this much slower than the machine that measures. */
const slowdown = 4;
const targets: Partial<Figures> = { start: 2.5 };

interface Figures {
  /** Milliseconds from opening the page to a home that can be used. */
  start: number;
  /** Bytes that came over the network. */
  transferred: number;
  /** Bytes in memory once the page has come to rest. */
  heap: number;
}

/** A real host compresses a file once, not while a visitor waits. */
function compress(folder: string): void {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true });
  for (const file of files.filter(({ name }) => /\.(js|html|ttf)$/.test(name))) {
    const path = join(file.parentPath, file.name);
    writeFileSync(
      `${path}.br`,
      brotliCompressSync(readFileSync(path), { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
    );
  }
}

async function serve(folder: string, project?: string): Promise<string> {
  await buildWebApp(folder, project);
  compress(folder);
  const port = await findFreePort();
  await startSandbox({ port, stateFile: 'none', webRoot: folder, stdio: ['ignore', 'ignore', 'inherit'] });
  return `http://localhost:${port}`;
}

/** Opens the page as somebody does who has never been there. */
async function measure(browser: Browser, url: string): Promise<Figures> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'es-EC' });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  let transferred = 0;
  devTools.on('Network.loadingFinished', ({ encodedDataLength }) => (transferred += encodedDataLength));
  await devTools.send('Network.enable');
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.addInitScript(() =>
    new MutationObserver((_changes, observer) => {
      // The app may be drawn out of sight before it is shown.
      if (!document.querySelector('[data-testid="home-screen"]')?.getClientRects().length) return;
      observer.disconnect();
      requestAnimationFrame(() => performance.mark('usable'));
    }).observe(document, { childList: true, subtree: true, attributeFilter: ['style'] }),
  );

  await page.goto(url);
  const usable = await page.waitForFunction(() => performance.getEntriesByName('usable')[0]?.startTime);
  await page.waitForLoadState('networkidle');
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const start = (await usable.jsonValue()) ?? NaN;
  await context.close();
  return { start, transferred, heap: usedSize };
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

await ensureChromium();
const app = await serve('e2e/.results/app');
const emptyApp = await serve('e2e/.results/emptyApp', 'scripts/bench/emptyApp');
const browser = await chromium.launch({ executablePath: findChromium() });

const ours: Figures[] = [];
const empty: Figures[] = [];
for (let run = 0; run < runs; run++) {
  const { start, ...others } = await measure(browser, app);
  ours.push({ start: start - deliberateWait, ...others });
  empty.push(await measure(browser, emptyApp));
}

for (const name of ['start', 'transferred', 'heap'] as const) {
  const ratio = median(ours.map((run) => run[name])) / median(empty.map((run) => run[name]));
  const target = targets[name] ? ` (target ${targets[name]})` : '';
  console.log(`${name} ${ratio.toFixed(2)}${target}`);
}

const { small, ...opening } = await measureTaps(browser, app, slowdown);
const slowest = Math.max(...Object.values(opening).map(median));
console.log(`taps ${(slowest / median(small)).toFixed(2)} (target 2.5)`);

const frames = await measureMenu(browser, app, slowdown);
console.log(`menu ${(median(frames.menu) / median(frames.grey)).toFixed(2)} (target 1.5)`);
process.exit();
