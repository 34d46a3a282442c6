import { defineConfig } from '@playwright/test';
import { resolve } from 'node:path';

import { findChromium } from '../scripts/support/chromium';
import { journeys } from './support/folders';

/** A customer in Quito with a phone in their hand. */
export default defineConfig({
  testMatch: '**/*.journey.ts',
  outputDir: resolve(journeys.failures),
  preserveOutput: 'failures-only',
  reporter: [['dot'], ['json', { outputFile: resolve(journeys.report) }]],
  fullyParallel: true,
  workers: 4,
  // Generous, since the machine has other things to do at the same time.
  timeout: 240_000,
  expect: { timeout: 30_000 },
  forbidOnly: !!process.env.CI,
  // What decides for others mustn't depend on one moment of a busy machine.
  retries: process.env.CI ? 1 : 0,
  use: {
    launchOptions: { executablePath: findChromium() },
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'es-EC',
    timezoneId: 'America/Guayaquil',
    screenshot: 'only-on-failure',
  },
});
