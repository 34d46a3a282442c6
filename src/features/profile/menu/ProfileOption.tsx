/*
 * Draws a menu row with an icon in a disc, a title, an optional badge and an arrow. The row keeps
 * no state: what it shows and what a press does come from its props, which useProfileOptions
 * builds.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

export interface ProfileOptionProps {
  icon: IconName;
  /**
   * Already translated. Profile uses it as the React key too, so it has to be unique within the
   * menu.
   */
  title: string;
  /** What waits there for the customer: a number, or a blank for a mere dot. */
  pendingValue?: string | number;
  onPress?: () => void;
}

/**
 * A value that is blank after trimming turns the badge into a dot: 3 gives a pill with the number,
 * ' ' gives the dot. An empty string or 0 doesn't get this far, because ProfileOption draws no
 * badge for a falsy value.
 */
const Badge = ({ value }: { value: string | number }) => (
  <View style={[styles.badge, !String(value).trim() && styles.dot]}>
    <Text style={styles.badgeText} {...recordable}>
      {value}
    </Text>
  </View>
);

/** One row of the account's menu. */
export const ProfileOption = ({ icon, title, pendingValue, onPress }: ProfileOptionProps) => (
  <Touchable style={styles.row} onPress={onPress}>
    <View style={styles.disc}>
      <Icon name={icon} size={22} color={$palette.textBlack} />
    </View>
    <Text style={styles.title} {...recordable}>
      {title}
    </Text>
    {pendingValue ? <Badge value={pendingValue} /> : null}
    <Icon name="right" size={18} color={$palette.gray3} />
  </Touchable>
);

/**
 * dot is applied after badge and has to undo its minWidth and padding, or the 10-point dot would
 * stay 22 wide.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m, minHeight: 60 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  title: { ...$type.body, flex: 1, color: $palette.textBlack },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 22,
    height: 22,
    paddingHorizontal: 6,
    borderRadius: $radius.pill,
    backgroundColor: $palette.primaryColor,
  },
  dot: { minWidth: 10, width: 10, height: 10, paddingHorizontal: 0 },
  badgeText: { ...$type.captionLabel, color: $palette.white },
});
