import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { $palette } from '@/styles/palette';

/** Lies over a page of the web until it can be read. */
export const LoadingCover = () => (
  <View style={styles.cover}>
    <ActivityIndicator size="large" color={$palette.red1} aria-label={t('spoken.loading')} />
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: $palette.white,
  },
});
