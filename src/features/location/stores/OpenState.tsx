/*
 * Puts a restaurant's opening state into words and draws it as a pill with a coloured dot. The
 * text is made apart from the drawing, so that SelectableStore can also speak it in its label.
 */
import { type Store } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getNextTimeUtility } from '@/utils/storeHours';

type Hours = Partial<Pick<Store, 'isOpen' | 'schedules' | 'timezone'>>;

/** Whether a restaurant is open, and until when that holds, as far as its hours are known. */
export function getOpenState(
  { isOpen, schedules, timezone }: Hours,
  catalogueId: string | undefined,
): string {
  // An unknown isOpen reads as closed, just as OpenState defaults to the red dot.
  const label = t(isOpen ? 'stores.openWillCloseAt' : 'stores.closedWillOpenAt');
  // The third argument turns with the state: a closed restaurant asks for its next opening, an
  // open one for its closing. Without schedules or a catalogue no time is looked up, and the label
  // stands alone.
  const time = schedules && catalogueId && getNextTimeUtility(schedules, catalogueId, !isOpen, timezone);
  return time ? `${label} ${time}` : label;
}

export const OpenState = ({ isOpen = false, text }: { isOpen?: boolean; text: string }) => (
  <View style={styles.openState}>
    <View style={[styles.dot, isOpen && styles.open]} />
    <Text style={styles.text} {...recordable}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  openState: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: $space.s,
    paddingVertical: $space.xs,
    paddingHorizontal: $space.s,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: $palette.red1 },
  open: { backgroundColor: $palette.green },
  text: { ...$type.captionLabel, color: $palette.textBlack },
});
