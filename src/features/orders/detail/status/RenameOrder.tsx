/*
 * Lets a customer pick a name for an order from a row of pills, or type one after choosing the
 * last. It is fully controlled: the current name comes from the parent, and each press or
 * keystroke hands back a whole new one. Nothing is stored or sent from here.
 */
import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Pill } from '@/components/global/Pill';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * Does two jobs: it is the text of the last pill, and the value that makes the text field appear.
 * Sharing the constant keeps the two equal.
 */
const ownName = 'Otro';
/**
 * The texts serve as label, key and value at once, so they must differ from one another. They are
 * fixed and don't pass through the translations.
 */
const choices = ['Noche de amigos', 'Cena Familiar', 'Partido fútbol', ownName] as const;

/**
 * The choice and the typed text are kept side by side, so switching pills loses nothing: with
 * "Pizza" typed, pressing "Cena Familiar" gives that choice with own still "Pizza", and the field
 * shows it again on return.
 */
export interface OrderName {
  choice: (typeof choices)[number];
  /** Typed in place of the ready ones. */
  own: string;
}

/**
 * The state for a parent to start from: the first pill is selected and the field is hidden.
 */
export const firstOrderName: OrderName = { choice: choices[0], own: '' };

export interface RenameOrderProps {
  name: OrderName;
  /**
   * Called with the full name at each keystroke, not at the end. The save button therefore has
   * nothing left to hand over and only closes the keyboard.
   */
  onRename: (name: OrderName) => void;
}

/** A name for an order, for as long as its page is open. */
export const RenameOrder = ({ name, onRename }: RenameOrderProps) => (
  <View style={styles.block}>
    <View style={styles.flag} aria-hidden>
      {[0, 1, 2].map((bar) => (
        <View key={bar} style={styles.bar} />
      ))}
    </View>
    <Text style={styles.title} role="heading" {...recordable}>
      {t('orderDetails.ordersName').toUpperCase()}
    </Text>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.choices}
      role="radiogroup"
      aria-label={t('orderDetails.ordersName')}
    >
      {choices.map((choice) => (
        <Pill
          key={choice}
          text={choice}
          isSelected={choice === name.choice}
          onPress={() => onRename({ ...name, choice })}
        />
      ))}
    </ScrollView>
    {name.choice === ownName && (
      <View style={styles.own}>
        <TextInput
          style={styles.field}
          value={name.own}
          placeholder={t('orderDetails.ordersName')}
          placeholderTextColor={$palette.gray9}
          aria-label={t('orderDetails.ordersName')}
          returnKeyType="done"
          onChangeText={(own) => onRename({ ...name, own })}
        />
        <Button viewStyle={styles.save} textStyle={styles.saveText} onPress={Keyboard.dismiss}>
          {t('orderDetails.save')}
        </Button>
      </View>
    )}
  </View>
);

/**
 * The field takes the free width up to 80%, which leaves room for the save button beside it.
 */
const styles = StyleSheet.create({
  block: {
    gap: $space.m,
    width: '88%',
    paddingVertical: $space.l,
    borderRadius: $radius.medium,
    backgroundColor: $palette.gray1,
  },
  flag: { flexDirection: 'row', justifyContent: 'center', gap: $space.xs },
  bar: { width: 6, height: 20, backgroundColor: $palette.red1 },
  title: { ...$type.subheading, textAlign: 'center', color: $palette.textBlack },
  choices: { gap: $space.s, paddingHorizontal: $space.l },
  own: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: $space.m,
    paddingHorizontal: $space.l,
  },
  save: { backgroundColor: 'transparent' },
  saveText: { color: $palette.red1 },
  field: {
    ...$type.body,
    flex: 1,
    maxWidth: '80%',
    minHeight: 48,
    paddingHorizontal: $space.m,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.small,
    backgroundColor: $palette.white,
    color: $palette.textBlack,
  },
});
