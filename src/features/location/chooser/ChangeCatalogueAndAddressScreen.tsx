/*
 * Gives the chooser a box that fills the template, whose own scrolling stays off because the
 * chooser scrolls by itself.
 */
import { StyleSheet, View } from 'react-native';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';

import { ChangeCatalogueAndAddress } from './ChangeCatalogueAndAddress';

export const ChangeCatalogueAndAddressScreen = () => (
  <ScreenTemplate scrollable={false}>
    <View style={styles.screen}>
      <ChangeCatalogueAndAddress />
    </View>
  </ScreenTemplate>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
