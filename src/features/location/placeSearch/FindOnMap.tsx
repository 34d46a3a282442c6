/*
 * Draws one touchable row with a map icon, a label and an arrow, and passes its touch to the
 * caller, who decides where it leads.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { PlaceMark } from './PlaceMark';

/** Stands above the results of a search, for those who would rather look than type. */
export const FindOnMap = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.end}>
    <Touchable style={styles.row} onPress={onPress}>
      <PlaceMark>
        <Icon name="map" size={20} color={$palette.red1} />
      </PlaceMark>
      <Text style={styles.text} {...recordable}>
        {t('chooseLocationMap.findAddress')}
      </Text>
      <Icon name="right" size={20} color={$palette.gray3} />
    </Touchable>
  </View>
);

/**
 * Gap, minimum height and side padding equal those of the result rows in PlaceSearch, so icons and
 * texts line up when this row stands above them. The text takes the width that is left and so
 * pushes the arrow to the edge.
 */
const styles = StyleSheet.create({
  end: { borderBottomWidth: 6, borderBottomColor: $palette.gray1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    minHeight: 64,
    paddingHorizontal: $space.edge,
  },
  text: { ...$type.label, flex: 1, color: $palette.textBlack },
});
