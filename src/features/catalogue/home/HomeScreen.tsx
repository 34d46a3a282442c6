import { StyleSheet, Text, View } from 'react-native';

import { t } from '@/i18n';
import { $palette } from '@/styles/palette';

import { useStartCountry } from './useStartCountry';

export function HomeScreen() {
  useStartCountry();
  return (
    <View style={styles.screen} testID="home-screen">
      <Text style={styles.brand}>{t('common.CRUNVO')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: $palette.red1 },
  brand: { color: $palette.white, fontFamily: 'bold', fontSize: 56 },
});
