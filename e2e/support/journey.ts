import { test } from '@playwright/test';

import { Sandbox } from './sandbox';

interface Surroundings {
  sandbox: Sandbox;
  /** What the page complained about so far; printed when the journey fails. */
  complaints: string[];
}

/** A step back that the app is still taking calls off a page that is opened then. No customer types that fast. */
const patiently =
  <Args extends unknown[], Reply>(open: (...args: Args) => Promise<Reply>) =>
  async (...args: Args): Promise<Reply> => {
    for (;;) {
      try {
        return await open(...args);
      } catch (error) {
        if (!/ERR_ABORTED|interrupted by another navigation/.test((error as Error).message)) throw error;
      }
    }
  };

/** A test in which a customer uses the built app, in an outside world that nobody else touches. */
export const journey = test.extend<Surroundings>({
  // eslint-disable-next-line no-empty-pattern -- Playwright reads from the pattern what a fixture needs.
  sandbox: async ({}, provide, testInfo) => {
    const sandbox = new Sandbox(testInfo.outputPath('sandbox.json'));
    await sandbox.start();
    await provide(sandbox);
    await sandbox.stop();
  },
  baseURL: ({ sandbox }, provide) => provide(sandbox.url),
  page: ({ page }, provide) => {
    page.goto = patiently(page.goto.bind(page));
    page.reload = patiently(page.reload.bind(page));
    return provide(page);
  },
  complaints: [
    async ({ page }, provide, testInfo) => {
      const complaints: string[] = [];
      page.on('console', (message) => {
        if (message.type() === 'error') complaints.push(`${message.text()} (${message.location().url})`);
      });
      page.on('pageerror', (error) => complaints.push(error.stack ?? error.message));
      await provide(complaints);
      if (testInfo.status === testInfo.expectedStatus || !complaints.length) return;
      console.log(`\nDuring "${testInfo.title}" the page complained:\n${complaints.join('\n')}`);
    },
    { auto: true },
  ],
});

export { expect } from '@playwright/test';
