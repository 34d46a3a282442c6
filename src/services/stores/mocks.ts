/*
 * Supplies the restaurants of mock mode: single ones through `mockStore`, and a list of three with
 * fixed places and shared opening hours. The builder fills in whatever a place leaves out.
 */
import { type Store, type StoreSchedule } from '@crunvo/records';

import { storeBuilders } from '@/builders';

export const mockStore = storeBuilders.buildStore;

/**
 * A day may come more than once and in no order. Saturday has two separate spans, while Sunday's
 * 21657 to 30545 lies within its 7447 to 71331.
 */
const hours: [StoreSchedule['day'], from: number, to: number][] = [
  ['FRIDAY', 16317, 42775],
  ['SATURDAY', 16757, 27527],
  ['SATURDAY', 31603, 36433],
  ['TUESDAY', 16335, 74305],
  ['SUNDAY', 21657, 30545],
  ['SUNDAY', 7447, 71331],
  ['SPECIAL', 23314, 48569],
  ['WEDNESDAY', 4749, 34548],
];

/** Closed on Mondays and Thursdays. */
export const buildSchedules = (catalogueId = ''): StoreSchedule[] =>
  hours.map(([day, from, to]) => ({ day, from, to, catalogueId }));

const places: Partial<Store>[] = [
  {
    storeName: 'Crunvo La Carolina',
    address: 'Av. de los Shyris y Holanda',
    latitude: -0.1815,
    longitude: -78.4832,
  },
  {
    storeName: 'Crunvo La Mariscal',
    address: 'Reina Victoria y Pinto',
    latitude: -0.2027,
    longitude: -78.4912,
  },
  {
    storeName: 'Crunvo El Condado',
    address: 'Av. La Prensa y Mariscal Sucre',
    latitude: -0.1034,
    longitude: -78.4906,
  },
];

/**
 * Ids follow the order of `places`, from 1 to 3. `place` is spread last, so an id or schedule
 * given there would win.
 */
export const mockStores = (catalogueId?: string): Store[] =>
  places.map((place, index) =>
    mockStore({ storeId: index + 1, schedules: buildSchedules(catalogueId), ...place }),
  );
