/*
 * Holds the text keys for the first deletion step: consequences are numbered by their place in the
 * array, reasons by their own key, of which 1 is chosen at the start.
 */
import { type TextKey } from '@/i18n';

export const consequences: TextKey[] = [
  'profile.delete.firstAdvice',
  'profile.delete.secondAdvice',
  'profile.delete.thirdAdvice',
];

/** Why customers leave, by number. */
export const reasons: Record<number, TextKey> = {
  1: 'profile.delete.firstChoice',
  2: 'profile.delete.secondChoice',
  3: 'profile.delete.thirdChoice',
  4: 'profile.delete.fourthChoice',
  5: 'profile.delete.fifthChoice',
};
