import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/components/global/Icon';
import { pinSize } from '@/platform/places/map';
import { $palette } from '@/styles/palette';

import { PinShape } from './PinShape';

/** A pin that says what there is. */
export const IconPin = ({ icon, color }: { icon: IconName; color: string }) => (
  <View style={pinSize}>
    {/* Of two drawings side by side, a browser's map would lift the first above the second. */}
    <View>
      <PinShape color={color} />
    </View>
    <View style={styles.icon}>
      <Icon name={icon} size={20} color={$palette.white} />
    </View>
  </View>
);

const styles = StyleSheet.create({ icon: { position: 'absolute', top: 11, left: 12 } });
