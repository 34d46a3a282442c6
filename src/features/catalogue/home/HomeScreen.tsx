/*
 * Puts Home into the screen template without scrolling, inside a view that fills the space Home's
 * own flex needs.
 */
import { StyleSheet, View } from 'react-native';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';

import { Home } from './Home';

export const HomeScreen = () => (
  <ScreenTemplate scrollable={false}>
    <View style={styles.screen} testID="home-screen">
      <Home />
    </View>
  </ScreenTemplate>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
