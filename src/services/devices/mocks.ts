import { type UserSettings } from '@crunvo/records';

import { settingsBuilders } from '@/builders';

/** What was last chosen in this run. */
let kept = settingsBuilders.buildUserSettings();

export const mockSettings = (): UserSettings => kept;

export function mockPutSettings(values: UserSettings): UserSettings {
  kept = settingsBuilders.buildUserSettings(values);
  return kept;
}
