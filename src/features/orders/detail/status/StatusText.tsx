/*
 * Draws the title and description of a step in capitals, and holds the column that several status
 * pages share. The two texts come without a wrapper, so the parent's layout and gap apply to them
 * directly.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * Missing texts become empty ones, because toUpperCase would fail on undefined. The given styles
 * come second in each list and win over the defaults.
 */
interface StatusTextProps {
  title?: string;
  description?: string;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
}

/** What the back end says about the step that an order has reached. It is read out when it changes. */
export const StatusText = ({
  title = '',
  description = '',
  titleStyle,
  descriptionStyle,
}: StatusTextProps) => (
  <>
    <Text style={[styles.title, titleStyle]} role="heading" aria-live="polite" {...recordable}>
      {title.toUpperCase()}
    </Text>
    <Text style={[styles.description, descriptionStyle]} {...recordable}>
      {description.toUpperCase()}
    </Text>
  </>
);

const styles = StyleSheet.create({
  title: { ...$type.pageTitle, textAlign: 'center', color: $palette.textBlack },
  description: { ...$type.subheading, textAlign: 'center', color: $palette.textBlack },
});

/**
 * Used by the pages for received, cancelled and refused orders; a change here moves all three.
 */
export const statusStyles = StyleSheet.create({
  column: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: $space.m,
    width: '88%',
    paddingVertical: $space.xl,
  },
});
