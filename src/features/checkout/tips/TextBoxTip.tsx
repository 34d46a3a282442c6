/*
 * Lets an amount be typed in large figures beside a currency symbol, centred as a pair. An
 * invisible text and the real entry lie on top of each other: the text gives the width, the entry
 * takes the keys. What is typed goes through `readTypedAmount` into the form field, and the
 * field's value comes back to both.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { SheetTextInput } from '@/components/global/Sheet/SheetTextInput';
import { useEntry } from '@/components/global/TextBox/useEntry';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { readTypedAmount } from '@/utils/money';

/** In milliseconds: the keyboard comes when the sheet has come to rest. */
const sheetRises = 250;

/**
 * `name` is the form field that the amount is written to.
 */
interface TextBoxTipProps {
  name: string;
  label: string;
  symbol: string;
  placeholder: string;
}

/** An amount in large figures, ready to be typed. */
export function TextBoxTip({ name, label, symbol, placeholder }: TextBoxTipProps) {
  const { field, state, focus } = useEntry({ name });
  const [isReady, setIsReady] = useState(false);
  // The entry is mounted only once the timer has run out, since `autoFocus` acts on mounting and
  // would bring the keyboard while the sheet still moves. Clearing the timer keeps a closed sheet
  // from setting state.
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), sheetRises);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View>
      {state.error && (
        <Text style={styles.error} role="alert">
          {state.error}
        </Text>
      )}
      <View style={styles.amount}>
        <Text style={styles.symbol}>{symbol}</Text>
        <View>
          {/* An entry doesn't grow with what is typed; this does. */}
          <Text style={[styles.entry, styles.unseen]} aria-hidden>
            {field.value || placeholder}
          </Text>
          {isReady && (
            <SheetTextInput
              {...focus}
              aria-label={label}
              autoFocus
              caretHidden
              keyboardType="numeric"
              returnKeyType="done"
              value={field.value}
              onChangeText={(text) => field.onChange(readTypedAmount(text))}
              placeholder={placeholder}
              placeholderTextColor={$palette.gray3}
              style={[styles.entry, StyleSheet.absoluteFill]}
            />
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Shared by the symbol, the unseen text and the entry. The last two must keep the same figures, or
 * the measured width no longer fits what is typed. An empty field is measured by its placeholder.
 */
const figures = { ...$type.hero, lineHeight: undefined };

const styles = StyleSheet.create({
  error: { ...$type.small, textAlign: 'center', color: $palette.red2 },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.s,
    minHeight: 72,
  },
  symbol: { ...figures, color: $palette.gray3 },
  entry: { ...figures, minWidth: 24, padding: 0, color: $palette.textBlack },
  unseen: { opacity: 0 },
});
