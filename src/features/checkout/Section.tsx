import { type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface SectionTitleProps {
  title: string;
  /** At the right: where the customer changes what stands below. */
  action?: ReactNode;
}

export const SectionTitle = ({ title, action }: SectionTitleProps) => (
  <View style={styles.header}>
    <Text style={styles.title} role="heading" {...recordable}>
      {title}
    </Text>
    {action}
  </View>
);

/** One of the questions between a cart and its order. */
export const Section = ({ children, ...title }: PropsWithChildren<SectionTitleProps>) => (
  <View style={sectionStyle}>
    <SectionTitle {...title} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: {
    gap: $space.l,
    padding: $space.l,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
    ...$shadow.card,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: $space.m },
  title: { ...$type.subheading, flexShrink: 1, color: $palette.textBlack },
  action: { ...$type.smallLabel, color: $palette.red1 },
});

export const sectionStyle = styles.section;
/** What an action says, in a text of its own or within a larger target. */
export const actionStyle = styles.action;
