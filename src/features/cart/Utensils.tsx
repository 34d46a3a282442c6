/*
 * Shows a switch for utensils and, while it is on, a checkbox for each kind. There is no local
 * state: the switch and the boxes are both derived from the note in the cart store, and each press
 * writes a whole new note there. The next render then reads the answer back from that note.
 */
import { StyleSheet, Text, View } from 'react-native';

import { CheckBox } from '@/components/global/CheckBox';
import { Icon } from '@/components/global/Icon';
import { Switch } from '@/components/global/Switch';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { isAnythingWantedBy, isWantedBy, type Utensil, writeNote } from './utensilsNote';

/**
 * The order of the boxes on the screen. Each name is also the end of a translation key under
 * `shoppingCart`, so a new kind needs a text there.
 */
const shown: Utensil[] = ['sauces', 'forks', 'napkins'];

/** Asks which utensils the customer wants. The kitchen's note is all that remembers the answer. */
export function Utensils() {
  const { utensils: note, setUtensils: setNote, isLoading } = useShoppingCartStore();
  const isActive = isAnythingWantedBy(note);
  // A function that answers for one utensil at a time, according to the note of this render.
  const isWanted = isWantedBy(note);
  // The switch gives every utensil the same answer, the opposite of `isActive`. A checkbox changes
  // its own answer and repeats the others from the current note: with sauces wanted, ticking forks
  // answers true for both and false for napkins. Leaving out the others would lose them, since the
  // note is replaced as a whole.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Icon name="utensils" size={22} />
        <Text style={styles.question} {...recordable}>
          {t('shoppingCart.addUtensilsQuestion')}
        </Text>
        <Switch
          active={isActive}
          label={t('shoppingCart.addUtensilsQuestion')}
          disabled={isLoading}
          onPress={() => setNote(writeNote(() => !isActive))}
        />
      </View>
      {isActive && (
        <View style={styles.boxes}>
          {shown.map((utensil) => (
            <View key={utensil} style={styles.row}>
              <Text style={styles.name} {...recordable}>
                {t(`shoppingCart.${utensil}`)}
              </Text>
              <CheckBox
                mode="SECONDARY"
                active={isWanted(utensil)}
                label={t(`shoppingCart.${utensil}`)}
                disabled={isLoading}
                onPress={(isTicked) =>
                  setNote(writeNote((other) => (other === utensil ? isTicked : isWanted(other))))
                }
              />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: $space.m, padding: $space.edge, backgroundColor: $palette.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  question: { ...$type.label, flex: 1, color: $palette.textBlack },
  boxes: { gap: $space.m, paddingTop: $space.m, borderTopWidth: 1, borderTopColor: $palette.gray2 },
  name: { ...$type.body, flex: 1, color: $palette.textBlack },
});
