/*
 * Lays out one row from ready-made data: a mark on the left, two lines of text, and on request a
 * menu to edit or delete. Whether `onPressItem` is given decides if the left part is a pressable
 * radio button or a plain icon. The row keeps no state: the filled radio button comes from
 * `data.isDefault`, and each press goes back to the caller. The helpers that build the data are
 * exported from here too, so a list can import both from one place.
 */
import { StyleSheet, Text, View } from 'react-native';

import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { CustomIcon } from '../CustomIcon';
import { Placeholder, PlaceholderBlock } from '../Placeholder';
import { RowRadio } from '../RadioButton';
import { RowMenu } from '../RowMenu';
import { Touchable } from '../Touchable';
import { type AddressBillingItemData } from './rowData';

export * from './rowData';

export interface AddressBillingItemProps {
  data: AddressBillingItemData;
  /** Makes the row a choice, with a radio button in place of its icon. */
  onPressItem?: () => void;
  /**
   * Here it only lets a row be shown that has neither a press nor a menu. The larger icon is
   * chosen earlier, when the data is built, so pass the same value to the data helper.
   */
  isProfile?: boolean;
  showMenu?: boolean;
  /**
   * The menu shows both entries whether or not their callbacks are given; without one, a press on
   * its entry does nothing.
   */
  onPressEdit?: (id: number) => void;
  onPressDelete?: (id: number) => void;
  /**
   * Blocks the choice only. The menu lies outside the pressable part and still answers.
   */
  disable?: boolean;
}

/** A saved address or billing record in a list. */
export function AddressBillingItem({
  data,
  onPressItem,
  isProfile = false,
  showMenu = false,
  onPressEdit,
  onPressDelete,
  disable = false,
}: AddressBillingItemProps) {
  // A row needs at least one purpose. With `data` and `onPressEdit` alone it draws nothing,
  // because `showMenu` is false by default.
  if (!onPressItem && !isProfile && !showMenu) return null;

  const texts = (
    <View style={styles.texts}>
      <Text style={styles.title} numberOfLines={1} {...recordable}>
        {data.title}
      </Text>
      <Text style={styles.subTitle} numberOfLines={1}>
        {data.subTitle}
      </Text>
    </View>
  );
  return (
    <View style={styles.row}>
      {onPressItem ? (
        <Touchable
          role="radio"
          aria-checked={data.isDefault}
          aria-label={`${data.title}, ${data.subTitle}`}
          disabled={disable}
          onPress={onPressItem}
          style={styles.content}
        >
          <RowRadio isSelected={data.isDefault} />
          {texts}
        </Touchable>
      ) : (
        <View style={styles.content}>
          <CustomIcon icon={data.icon} />
          {texts}
        </View>
      )}
      {showMenu && (
        <RowMenu
          entries={[
            { text: t('common.edit'), onPress: () => onPressEdit?.(data.id) },
            { text: t('common.delete'), onPress: () => onPressDelete?.(data.id), isDangerous: true },
          ]}
        />
      )}
    </View>
  );
}

/**
 * Stands in for a row while its data loads, with blocks about where the mark and the two lines of
 * text will be.
 */
export const AddressBillingItemPlaceholder = () => (
  <Placeholder style={styles.placeholder}>
    <View style={styles.mark}>
      <PlaceholderBlock width={24} height={24} radius={12} />
    </View>
    <View style={styles.lines}>
      <PlaceholderBlock width={104} height={24} />
      <PlaceholderBlock width={227} height={12} />
    </View>
  </Placeholder>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 28 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: $space.m, minHeight: $touchSize },
  texts: { flex: 1, alignSelf: 'flex-start' },
  title: { ...$type.label, color: $palette.textBlack },
  subTitle: { ...$type.smallLabel, color: $palette.textGray },
  placeholder: { flexDirection: 'row', marginBottom: 36 },
  mark: { width: 44 },
  lines: { flex: 1, gap: $space.s },
});
