/*
 * Lets the customer choose between picking the order up at once and at a set time.
 * usePickupSchedule holds the state and the rules, and the component turns it into two pills, a
 * time and a picker. Pressing the second pill stores a time and opens the picker, so the parts
 * below the pills appear together. From then on the picker reports turns to choose and its closing
 * to changeHandler, and the time on show follows what the hook has stored.
 */
import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { TimePicker } from '@/platform/timePicker';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { PillQuestion } from '../PillQuestion';
import { usePickupSchedule } from './usePickupSchedule';

export interface ChangeScheduleProps {
  /** The time and its picker have appeared, and may need to be scrolled to. */
  onPressPickupCustomTime?: () => void;
}

/**
 * The callback goes straight to the hook, which calls it from a timer after the second pill is
 * pressed. Opening the picker by pressing the time doesn't call it.
 */
export function ChangeSchedule({ onPressPickupCustomTime }: ChangeScheduleProps) {
  const schedule = usePickupSchedule(onPressPickupCustomTime);
  // picker is undefined while the wheel is closed. It holds value, earliest and latest while it is
  // open, and these are spread into TimePicker as they are.
  const { isForNow, isDisabled, time, picker } = schedule;
  // The time is formatted twice: 19:30 goes into the label for screen readers as "19:30", and on
  // the screen it has spaces around the colon.
  return (
    <View style={styles.section}>
      <PillQuestion
        title={t('common.pickupScheduleTime')}
        answers={[
          {
            text: t('common.immediately'),
            isSelected: isForNow,
            onPress: schedule.asSoonAsPossiblePressHandler,
          },
          {
            text: t('common.scheduledTime'),
            isSelected: !isForNow,
            onPress: schedule.scheduleTimePressHandler,
          },
        ]}
        disabled={isDisabled}
      />
      {!isForNow && (
        <Touchable
          onPress={schedule.openPicker}
          aria-label={`${t('common.scheduledTime')}, ${dayjs(time).format('HH:mm')}`}
          aria-expanded={Boolean(picker)}
          style={styles.time}
        >
          <Text style={styles.timeText}>{dayjs(time).format('HH : mm')}</Text>
        </Touchable>
      )}
      {!isForNow && picker && (
        <TimePicker
          {...picker}
          onChange={schedule.choose}
          onClose={schedule.changeHandler}
          textStyle={styles.wheelText}
          renderConfirm={(confirm) => (
            <Button onPress={confirm} viewStyle={styles.confirm} textStyle={styles.confirmText}>
              {t('common.accept')}
            </Button>
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: $space.l },
  time: { alignSelf: 'center', minHeight: $touchSize, justifyContent: 'center', paddingHorizontal: $space.l },
  timeText: { ...$type.title, color: $palette.textBlack },
  // The screen has a main button of its own.
  confirm: { borderRadius: $radius.pill, backgroundColor: $palette.gray13 },
  confirmText: { color: $palette.textBlack },
  wheelText: { ...$type.heading, color: $palette.textBlack },
});
