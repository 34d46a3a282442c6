/*
 * Shows a looping animation on a white page, with a text under it if there is one. It has no timer
 * or state of its own and stays for as long as it is rendered.
 */
import { StyleSheet, Text, View } from 'react-native';

import loading from '@/assets/animations/loading.json';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Animation } from '../../Animation';

export interface LoadingProps {
  /**
   * An empty text counts as none, so no blank line is rendered for it.
   */
  text?: string;
}

/** Covers the app while something runs that the customer has to wait for. */
export const Loading = ({ text }: LoadingProps) => (
  <View style={styles.page} role="alert" aria-busy>
    <Animation source={loading} isLooping style={styles.animation} />
    {text ? <Text style={styles.text}>{text}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: $palette.white },
  animation: { width: '100%', height: 320 },
  text: {
    ...$type.pageTitle,
    width: 265,
    marginTop: $space.xl,
    textAlign: 'center',
    color: $palette.textBlack,
  },
});
