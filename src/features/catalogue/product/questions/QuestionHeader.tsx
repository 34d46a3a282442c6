/*
 * Draws the heading over a group of answers, with the group's description under it when there is
 * one.
 */
import { type QuestionGroup } from '@crunvo/products';
import { StyleSheet, Text, View } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

export const QuestionHeader = ({ name, description }: Pick<QuestionGroup, 'name' | 'description'>) => (
  <View style={styles.texts}>
    <Text style={styles.name} role="heading" {...recordable}>
      {name}
    </Text>
    {description ? (
      <Text style={styles.description} {...recordable}>
        {description}
      </Text>
    ) : null}
  </View>
);

/**
 * The block takes the width left over in a parent that is a row. In `name`, the size and line
 * height stand after the spread because later keys win; placed before it, they would give way to
 * any that `$type.label` sets.
 */
const styles = StyleSheet.create({
  texts: { flex: 1 },
  name: { ...$type.label, fontSize: 20, lineHeight: 24, color: $palette.textBlack },
  description: { ...$type.small, color: $palette.gray4 },
});
