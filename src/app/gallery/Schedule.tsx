/*
 * Shows the schedule picker against a made-up store that is put into the app's own store state on
 * import, with a button that opens and closes it.
 */
import { scheduleDays, type Store } from '@crunvo/records';

import { Button } from '@/components/global/Button';
import { DELIVERY } from '@/config/services';
import { ChangeSchedule } from '@/features/location/schedule/ChangeSchedule';
import { useStoresStore } from '@/stores/useStoresStore';

import { Section } from './Section';

const { catalogueId } = DELIVERY;
/**
 * Times are seconds from the start of the day: 25 * 3600 is 90,000, one o'clock in the following
 * night, so a day's hours run past midnight.
 */
const openUntilOne = scheduleDays.map((day) => ({ day, from: 0, to: 25 * 3600, catalogueId }));

// Only the fields set here exist, hence the double cast; reading another one gives undefined.
useStoresStore.setState({
  selectedStore: { isOpen: true, cookTime: '20', timezone: '', schedules: openUntilOne } as unknown as Store,
});

/**
 * An empty selection stays empty; otherwise a copy is stored, so subscribers see a new object.
 */
const openOrClose = () =>
  useStoresStore.getState().setSelectedStore((store) => store && { ...store, isOpen: !store.isOpen });

export const Schedule = () => (
  <Section title="ChangeSchedule">
    <ChangeSchedule />
    <Button onPress={openOrClose}>isOpen</Button>
  </Section>
);
