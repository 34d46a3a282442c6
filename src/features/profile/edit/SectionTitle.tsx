/*
 * Renders a section's title as text with the heading role, so that screen readers can announce it
 * as a heading.
 */
import { StyleSheet, Text } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text style={styles.title} role="heading" {...recordable}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ title: { ...$type.subheading, color: $palette.textBlack } });
