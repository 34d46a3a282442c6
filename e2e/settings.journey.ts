/*
 * Follows two setting values to both places where they must end up: the scripts of the built web
 * app, and the app.config file that the Expo script writes for phones.
 */
import { expect, test } from '@playwright/test';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { expoSettings, settingsOfTests } from '../scripts/support/expo';
import { run } from '../scripts/support/processes';
import { journeys } from './support/folders';

const chosen = ['https://play.example/crunvo', 'com.example.iphone'];

test('what a file of settings says is in the web app, and in the configuration for phones', async () => {
  const scripts = join(journeys.app, '_expo/static/js/web');
  const texts = readdirSync(scripts).map((name) => readFileSync(join(scripts, name), 'utf8'));
  // Comparing the values found with the whole list makes a failure name the one that is missing.
  // The two may sit in different scripts.
  expect(chosen.filter((value) => texts.some((text) => text.includes(value)))).toEqual(chosen);

  // As Gradle and Xcode do it.
  const folder = test.info().outputPath();
  const command = ['node_modules/expo-constants/scripts/getAppConfig.js', '.', folder];
  const { output } = await run(process.execPath, command, { ...expoSettings, ...settingsOfTests });
  expect(output).toBe('');
  const carried = readFileSync(join(folder, 'app.config'), 'utf8');
  for (const value of chosen) expect(carried).toContain(value);
});
