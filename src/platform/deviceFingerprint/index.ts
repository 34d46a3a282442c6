import { getCalendars, getLocales } from 'expo-localization';
import { Dimensions, Platform } from 'react-native';

/** What tells this phone from others without asking for a permission, as JSON. Card providers judge payments by it. */
export async function getDeviceFingerprint(): Promise<string> {
  const { width, height, scale } = Dimensions.get('screen');
  const [locale] = getLocales();
  const [calendar] = getCalendars();
  return JSON.stringify({
    os: Platform.OS,
    system_version: String(Platform.Version ?? ''),
    resolution: `${width}x${height}@${scale}`,
    language: locale.languageTag,
    time_zone: calendar.timeZone,
  });
}
