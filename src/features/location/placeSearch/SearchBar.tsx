import { StyleSheet, Text } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

export interface SearchBarProps {
  /** The place that is shown; until there is one, the bar says what it is for. */
  text?: string;
  hint?: string;
  onPress: () => void;
}

/** Looks like the field in which a place is typed, and leads to it. */
export const SearchBar = ({
  text,
  hint = t('chooseLocationMap.searchLocation'),
  onPress,
}: SearchBarProps) => (
  <Touchable style={searchBox} onPress={onPress} aria-label={hint}>
    <Text style={[styles.text, !text && styles.hint]} numberOfLines={1} {...(!text && recordable)}>
      {text || hint}
    </Text>
    <Icon name="search" size={20} color={$palette.gray9} />
  </Touchable>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    height: 48,
    paddingHorizontal: $space.l,
    borderRadius: $radius.medium,
    backgroundColor: $palette.gray1,
  },
  text: { ...$type.body, flex: 1, color: $palette.textBlack },
  hint: { color: $palette.gray4 },
});

export const searchBox = styles.box;
