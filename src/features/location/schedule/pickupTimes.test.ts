/*
 * Checks on which day getPickupTime puts an hour and a minute, with the clock, the pick and the
 * last accepted time given for each case.
 */
import { getPickupTime } from './pickupTimes';

/** 5 March 2026 on the customer's own clock. */
const at = (time: string, day = 5) => new Date(`2026-03-0${day}T${time}:00`);

// Columns are the name, now, the pick, the last accepted time and the result. Picking 11:00 at
// noon stays on the 5th even with a kitchen open until 00:59, because 11:00 on the 6th is later
// than that.
test.each([
  ['a time still to come is today’s', '12:00', '19:30', at('21:59'), at('19:30')],
  [
    'after midnight is the next day while the kitchen is at work',
    '23:10',
    '00:30',
    at('00:59', 6),
    at('00:30', 6),
  ],
  ['it is so at noon, too', '12:00', '00:30', at('00:59', 6), at('00:30', 6)],
  ['a time that is over isn’t tomorrow’s', '12:00', '11:00', at('00:59', 6), at('11:00')],
  ['nothing is after midnight when the kitchen closes before', '12:00', '00:30', at('21:59'), at('00:30')],
  ['after midnight, what is left of the night is today', '00:10', '00:45', at('00:59'), at('00:45')],
  ['a restaurant without hours has no next day', '12:00', '00:30', undefined, at('00:30')],
])('%s', (_name, now, picked, latest, expected) => {
  // A phone may put any day to the time that it gives.
  expect(getPickupTime(at(picked, 2), latest, at(now))).toEqual(expected);
});
