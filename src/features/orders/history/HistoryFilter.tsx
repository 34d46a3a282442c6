/*
 * Shows the current choice as a pill and, once pressed, a sheet with all choices as radio rows. A
 * tap on a row only marks it in local state; the caller hears of it through onApply when the
 * button in the footer is pressed. The applied choice itself lives with the caller and comes back
 * as selectedItem.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { RowRadio } from '@/components/global/RadioButton';
import { Sheet } from '@/components/global/Sheet';
import { SheetTitle } from '@/components/global/Sheet/SheetTitle';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface Choice {
  /**
   * Must be unique within a list: it is the row's key and decides which row is checked.
   */
  id: number | string;
  name: string;
  icon?: IconName;
}

interface FilterItemProps {
  isSelected: boolean;
  item: Choice;
  onSelect: () => void;
}

/**
 * Holds no state: the row is checked when the sheet says so, and a press only reports back.
 */
const FilterItem = ({ isSelected, item: { name, icon }, onSelect }: FilterItemProps) => (
  <Touchable style={styles.item} role="radio" aria-checked={isSelected} onPress={onSelect}>
    <RowRadio isSelected={isSelected} />
    <Text style={styles.itemName} {...recordable}>
      {name}
    </Text>
    {icon && <Icon name={icon} />}
  </Touchable>
);

/**
 * Generic, so that onApply hands the caller its own type with all its fields, not just a Choice.
 */
interface HistoryFilterProps<Item extends Choice> {
  title: string;
  data: Item[];
  selectedItem: Item;
  onApply: (item: Item) => void;
}

/** Shows by what the history is narrowed, and opens the other choices. */
export function HistoryFilter<Item extends Choice>({
  title,
  data,
  selectedItem,
  onApply,
}: HistoryFilterProps<Item>) {
  const [isOpen, setIsOpen] = useState(false);
  // What is marked in the sheet but not applied yet. The initial value counts only for the first
  // render, which is why open sets it anew.
  const [pending, setPending] = useState(selectedItem);

  const open = () => {
    // Forgets a mark that was never applied: whoever marked the second choice and closed the sheet
    // finds the first one checked again, if that is still the selected one.
    setPending(selectedItem);
    setIsOpen(true);
  };
  // Also runs when nothing else was marked; onApply then gets the choice that was already
  // selected.
  const apply = () => {
    onApply(pending);
    setIsOpen(false);
  };
  return (
    <>
      <Touchable
        feedback="shrink"
        style={styles.pill}
        aria-label={`${title}: ${selectedItem.name}`}
        onPress={open}
      >
        <Text style={styles.pillText} numberOfLines={1} {...recordable}>
          {selectedItem.name}
        </Text>
        <Icon name="down" size={16} />
      </Touchable>
      <Sheet
        visible={isOpen}
        name={title}
        onClose={() => setIsOpen(false)}
        snapPoints={[370]}
        footer={<LongButton centerText={t('common.apply')} onPress={apply} />}
      >
        <SheetTitle>{title}</SheetTitle>
        <View role="radiogroup" style={styles.choices} aria-label={title}>
          {data.map((item) => (
            <FilterItem
              key={item.id}
              item={item}
              isSelected={item.id === pending.id}
              onSelect={() => setPending(item)}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.s,
    minHeight: $touchSize,
    paddingHorizontal: $space.l,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  pillText: { ...$type.smallLabel, flex: 1, color: $palette.textBlack },
  choices: { paddingTop: $space.s },
  item: { flexDirection: 'row', alignItems: 'center', gap: $space.m, minHeight: $touchSize },
  itemName: { ...$type.body, flex: 1, color: $palette.textBlack },
});
