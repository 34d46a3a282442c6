/*
 * Defines the catalogues and the schedule options. Their texts are translated once, on import, so
 * a later change of language doesn't reach them.
 */
import { type Catalogue } from '@crunvo/records';

import { t } from '@/i18n';

export const DELIVERY: Catalogue = {
  catalogueId: '1',
  name: 'DELIVERY',
  friendlyName: t('common.delivery'),
  active: true,
};
export const PICK_UP: Catalogue = {
  catalogueId: '3',
  name: 'PICKUP_TO_GO',
  friendlyName: t('pickUpMode.toGo'),
  active: true,
};
/**
 * Shares the id '3' with `PICK_UP`; a search of `CATALOGUES` by id finds that one first, so tell
 * them apart by `name`.
 */
export const PICKUP_IN_PLACE: Catalogue = {
  catalogueId: '3',
  name: 'PICKUP_IN_PLACE',
  friendlyName: t('pickUpMode.inPlace'),
  active: true,
};

/** When a pick-up order is wanted: as soon as possible, or at a chosen time. */
export interface ScheduleOption {
  id: number;
  name: string;
  forNow: boolean;
}

export const DEFAULT_SCHEDULE: ScheduleOption = { id: 0, name: t('checkout.wantMyOrderNow'), forNow: true };
export const SCHEDULE: ScheduleOption = { id: 1, name: t('checkout.scheduledTime'), forNow: false };
