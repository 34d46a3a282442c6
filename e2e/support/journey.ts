import { expect as expectAnything, type Locator, type Page, test } from '@playwright/test';

import { Sandbox } from './sandbox';

interface Surroundings {
  sandbox: Sandbox;
  /** What the page complained about so far; printed when the journey fails. */
  complaints: string[];
}

/**
 * What closes takes its step out of the browser's history a moment later. Nobody opens another page that fast, but a
 * journey does, and would be led away from it: so a page that is left takes no more steps.
 */
async function keepNextPage(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const { history } = window;
    const go = history.go.bind(history);
    let lastStep: Promise<void> | undefined;
    history.go = (distance) => {
      lastStep = new Promise((resolve) => window.addEventListener('popstate', () => resolve()));
      go(distance);
    };
    const endSteps = () => {
      history.go = () => {};
      return lastStep;
    };
    Object.assign(window, { endSteps });
  });
  const open = page.goto.bind(page);
  page.goto = async (...place) => {
    await page.evaluate(() => (window as { endSteps?: () => Promise<void> }).endSteps?.());
    return open(...place);
  };
}

/** A test in which a customer uses the built app, in an outside world that nobody else touches. */
export const journey = test.extend<Surroundings>({
  // eslint-disable-next-line no-empty-pattern -- Playwright reads from the pattern what a fixture needs.
  sandbox: async ({}, provide, testInfo) => {
    const sandbox = new Sandbox(testInfo.outputPath('sandbox.json'));
    await sandbox.start();
    // Orders move when a journey says so: one that arrives meanwhile would ask for its rating.
    await sandbox.steer('PUT', 'order-pace', { secondsPerStep: null });
    await provide(sandbox);
    await sandbox.stop();
  },
  baseURL: ({ sandbox }, provide) => provide(sandbox.url),
  page: async ({ page }, provide) => {
    await keepNextPage(page);
    await provide(page);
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

/** What lies under another screen is where customers look, but they don't see it. */
export const expect = expectAnything.extend({
  async toBeInViewport(locator: Locator, options?: { ratio?: number; timeout?: number }) {
    const { isNot, timeout } = this;
    const seen = expectAnything(locator.filter({ visible: true }));
    return (isNot ? seen.not : seen).toBeInViewport({ timeout, ...options }).then(
      () => ({ pass: !isNot, message: () => '' }),
      ({ message }: Error) => ({ pass: isNot, message: () => message }),
    );
  },
});
