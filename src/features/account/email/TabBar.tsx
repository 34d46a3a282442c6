/*
 * Shows two tabs, login and register, with a line that slides under the chosen one. A tap updates
 * the bar's own selection first and then tells the caller the index, so the bar needs nothing back
 * from the caller to move.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';

import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * The order matters: callers get the index, and MagicLoginRegistration takes 1 for registering.
 * The line's width and its stops also count on two tabs.
 */
const tabs = ['loginRegistration.login', 'loginRegistration.register'] as const;

interface TabBarProps {
  /** Told of every tap, also on the tab that is chosen already. */
  onChange?: (index: number) => void;
  /**
   * Read on the first render only; a later change doesn't move the selection.
   */
  initialTab?: number;
}

/** Whether the customer has an account, or wants one. */
export function TabBar({ onChange, initialTab = 0 }: TabBarProps) {
  const [selected, setSelected] = useState(initialTab);
  // Index 1 puts the line's left edge at 50%, index 0 at 0%, and the spring carries it between
  // them.
  const line = useAnimatedStyle(() => ({
    left: withSpring(selected === 1 ? '50%' : '0%', { stiffness: 400, damping: 40, mass: 1 }),
  }));

  const select = (index: number) => {
    setSelected(index);
    onChange?.(index);
  };
  return (
    <View style={styles.bar} role="tablist">
      {tabs.map((text, index) => (
        <Touchable
          key={text}
          style={styles.tab}
          role="tab"
          aria-selected={index === selected}
          onPress={() => select(index)}
        >
          <Text style={[styles.text, index === selected && styles.selected]} {...recordable}>
            {t(text)}
          </Text>
        </Touchable>
      ))}
      <Animated.View style={[styles.line, line]} />
    </View>
  );
}

/**
 * The line lies over the bar's lower edge, outside the row's flow, so it takes no room from the
 * tabs.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: $space.m,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
  },
  text: { ...$type.label, color: $palette.gray4 },
  selected: { color: $palette.textBlack },
  line: { position: 'absolute', bottom: 0, width: '50%', height: 3, backgroundColor: $palette.primaryColor },
});
