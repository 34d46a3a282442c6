import { StyleSheet, View } from 'react-native';

import { $palette } from '@/styles/palette';

/** The brand's three strips, above the title of a dialog. */
export const BrandStrips = () => (
  <View style={styles.row} aria-hidden>
    {[0, 1, 2].map((index) => (
      <View key={index} style={styles.strip} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  strip: { width: 8, height: 24, borderRadius: 2, backgroundColor: $palette.primaryColor },
});
