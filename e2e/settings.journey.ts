import { expect, test } from '@playwright/test';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { expoSettings, settingsOfTests } from '../scripts/support/expo';
import { run } from '../scripts/support/processes';
import { journeys } from './support/folders';

const address = 'https://play.example/crunvo';

test('what a file of settings says is in the web app, and in the configuration for phones', async () => {
  const scripts = join(journeys.app, '_expo/static/js/web');
  const isThere = readdirSync(scripts).some((name) => readFileSync(join(scripts, name)).includes(address));
  expect(isThere).toBe(true);

  // As Gradle and Xcode do it.
  const folder = test.info().outputPath();
  const command = ['node_modules/expo-constants/scripts/getAppConfig.js', '.', folder];
  const { output } = await run(process.execPath, command, { ...expoSettings, ...settingsOfTests });
  expect(output).toBe('');
  expect(readFileSync(join(folder, 'app.config'), 'utf8')).toContain(address);
});
