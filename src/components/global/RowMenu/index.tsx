/*
 * Shows a button with an icon that opens a popover with one line for each entry. The popup library
 * keeps track of open and closed, so there is no state here, but its `MenuProvider` has to stand
 * somewhere above this component. The trigger's role and label go through `customStyles`, which
 * the library spreads onto its own touchable.
 */
import { StyleSheet, Text } from 'react-native';
import { Menu, MenuOption, MenuOptions, MenuTrigger, renderers } from 'react-native-popup-menu';

import { t } from '@/i18n';
import { $radius, $shadow, $space, $touchSize, hitSlopFor } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Icon } from '../Icon';

export interface RowMenuEntry {
  /**
   * Also the React key of the line, so two entries of one menu can't share a text.
   */
  text: string;
  /**
   * Passed on as `onSelect`. The library closes the menu after it, unless it returns exactly
   * `false`.
   */
  onPress: () => void;
  /** What can't be taken back is red. */
  isDangerous?: boolean;
}

/** Three dots at the end of a row, and what can be done with the row. */
export const RowMenu = ({ entries, width = 112 }: { entries: RowMenuEntry[]; width?: number }) => (
  <Menu renderer={renderers.Popover} rendererProps={{ placement: 'bottom', anchorStyle: styles.anchor }}>
    <MenuTrigger
      customStyles={{
        triggerTouchable: { accessibilityRole: 'button', accessibilityLabel: t('spoken.moreOptions') },
        triggerWrapper: styles.trigger,
      }}
    >
      <Icon name="more" />
    </MenuTrigger>
    <MenuOptions customStyles={{ optionsContainer: [styles.box, { width }] }}>
      {entries.map(({ text, onPress, isDangerous = false }) => (
        <MenuOption key={text} onSelect={onPress} customStyles={{ optionWrapper: styles.entry }}>
          <Text style={[styles.text, isDangerous && styles.dangerous]}>{text}</Text>
        </MenuOption>
      ))}
    </MenuOptions>
  </Menu>
);

/**
 * `anchor` hides the popover's little arrow. `box` leaves out the width, which the component adds
 * from its prop, 112 unless told otherwise.
 */
const styles = StyleSheet.create({
  trigger: {
    alignItems: 'center',
    justifyContent: 'center',
    width: $touchSize,
    height: $touchSize,
    // The dots end with the row; only their touch area reaches further.
    marginRight: -hitSlopFor(24),
  },
  anchor: { opacity: 0 },
  box: {
    paddingVertical: $space.xs,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
    ...$shadow.floating,
  },
  entry: { justifyContent: 'center', minHeight: $touchSize, paddingHorizontal: $space.l },
  text: { ...$type.smallLabel, color: $palette.textBlack },
  dangerous: { color: $palette.red1 },
});
