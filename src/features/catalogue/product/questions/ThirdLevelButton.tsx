/*
 * Draws the row under an answer that has questions of its own. It gathers the names of what is
 * chosen into one text, derives a warning from the answer's groups and that text, and shows both,
 * also joined in the label for screen readers.
 */
import { type Modifier } from '@crunvo/products';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { hasError } from './groups';

/**
 * An error in a group, however deep, goes before the hint that something is required. That hint
 * shows only while nothing at all is chosen.
 */
const getWarning = ({ groups }: Modifier, hasChoices: boolean): string | undefined => {
  if (groups.some(hasError)) return t('common.needsReview');
  return !hasChoices && groups.some(({ required }) => required) ? t('common.requiredField') : undefined;
};

/** What was chosen about an answer, and the way to choose it. */
export function ThirdLevelButton({ modifier, onPress }: { modifier: Modifier; onPress: () => void }) {
  // Amounts of 1, 0 and 2 for Ají, Ajo and Café give "Ají, Café": a name stands once, however
  // often it is wanted.
  const chosen = modifier.data.questions
    .flatMap(({ answers }) => answers)
    .filter(({ amount }) => amount > 0)
    .map(({ name }) => name)
    .join(', ');
  const warning = getWarning(modifier, chosen !== '');
  // With nothing chosen the joined text is empty, so the invitation to customize takes its place.
  const text = chosen || t('common.customize');
  return (
    <Touchable
      onPress={onPress}
      aria-label={[modifier.name, text, warning].filter(Boolean).join(', ')}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text style={styles.text} numberOfLines={1} {...recordable}>
          {text}
        </Text>
        {warning && (
          <Text style={styles.warning} {...recordable}>
            {warning}
          </Text>
        )}
      </View>
      <Icon name="right" size={16} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.xs,
    minHeight: $touchSize,
    paddingVertical: $space.s,
    paddingHorizontal: $space.m,
    borderTopWidth: 1,
    borderTopColor: $palette.gray2,
  },
  texts: { flex: 1 },
  text: { ...$type.smallLabel, color: $palette.textBlack },
  warning: { ...$type.caption, color: $palette.red1 },
});
