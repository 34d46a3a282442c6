/*
 * Draws grey blocks in the shape of a product while its data is awaited. The part for the
 * information is left out once that is known, since the list's header then shows the real one and
 * only the questions are still to come.
 */
import { StyleSheet, View } from 'react-native';

import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { $space } from '@/styles/layout';

/**
 * Sets both the square and the column around it, so the caption's 70% is measured against 157 and
 * comes to about 110.
 */
const answerSide = 157;

/**
 * A fragment adds no view, so these blocks stand beside the question's blocks under the same
 * parent.
 */
const Information = () => (
  <>
    <PlaceholderBlock width="88%" height={344} style={styles.picture} />
    <PlaceholderBlock height={16} />
    <PlaceholderBlock height={16} />
    <View style={styles.line}>
      <PlaceholderBlock width="60%" height={16} />
      <PlaceholderBlock width="20%" height={16} />
    </View>
  </>
);

/** Stands for what isn't known yet of a product: all of it, or only what can be chosen about it. */
export const ProductDetailPlaceholder = ({ isInformationKnown }: { isInformationKnown: boolean }) => (
  <Placeholder style={styles.block}>
    {!isInformationKnown && <Information />}
    <View style={styles.line}>
      <View style={styles.title}>
        <PlaceholderBlock width="80%" height={20} />
        <PlaceholderBlock width="50%" height={14} />
      </View>
      <PlaceholderBlock width={48} height={28} />
    </View>
    <View style={styles.answers}>
      {[0, 1].map((index) => (
        <View key={index} style={styles.answer}>
          <PlaceholderBlock width={answerSide} height={answerSide} />
          <PlaceholderBlock width="70%" height={14} />
        </View>
      ))}
    </View>
  </Placeholder>
);

/**
 * The picture is 88% wide and needs alignSelf to sit in the middle; the other blocks keep to the
 * left edge.
 */
const styles = StyleSheet.create({
  block: { gap: $space.m, padding: $space.edge },
  picture: { alignSelf: 'center', marginBottom: $space.m },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flex: 1, gap: $space.s },
  answers: { flexDirection: 'row', gap: $space.m },
  answer: { width: answerSide, gap: $space.s },
});
