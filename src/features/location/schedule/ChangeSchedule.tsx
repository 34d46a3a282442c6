import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Pill } from '@/components/global/Pill';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { TimePicker } from '@/platform/timePicker';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { usePickupSchedule } from './usePickupSchedule';

export interface ChangeScheduleProps {
  /** The time and its picker have appeared, and may need to be scrolled to. */
  onPressPickupCustomTime?: () => void;
}

export function ChangeSchedule({ onPressPickupCustomTime }: ChangeScheduleProps) {
  const schedule = usePickupSchedule(onPressPickupCustomTime);
  const { isForNow, isDisabled, time, picker } = schedule;
  const title = t('common.pickupScheduleTime');
  return (
    <View style={styles.section}>
      <Text style={styles.title} role="heading" {...recordable}>
        {title.toUpperCase()}
      </Text>
      <View style={styles.choices} role="radiogroup" aria-label={title}>
        <Pill
          text={t('common.immediately')}
          isSelected={isForNow}
          disabled={isDisabled}
          onPress={schedule.asSoonAsPossiblePressHandler}
          style={styles.choice}
        />
        <Pill
          text={t('common.scheduledTime')}
          isSelected={!isForNow}
          disabled={isDisabled}
          onPress={schedule.scheduleTimePressHandler}
          style={styles.choice}
        />
      </View>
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
  title: { ...$type.subheading, color: $palette.textBlack },
  choices: { flexDirection: 'row', gap: $space.m },
  choice: { flex: 1, paddingHorizontal: $space.s },
  time: { alignSelf: 'center', minHeight: $touchSize, justifyContent: 'center', paddingHorizontal: $space.l },
  timeText: { ...$type.title, color: $palette.textBlack },
  // The screen has a main button of its own.
  confirm: { borderRadius: $radius.pill, backgroundColor: $palette.gray13 },
  confirmText: { color: $palette.textBlack },
  wheelText: { ...$type.heading, color: $palette.textBlack },
});
