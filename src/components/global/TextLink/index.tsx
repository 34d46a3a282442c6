import { type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import { recordable } from '@/platform/usageMarks';

interface TextLinkProps extends PropsWithChildren {
  onPress: () => void;
  style?: StyleProp<TextStyle>;
  /** Off for what belongs to a customer, such as their address. */
  isRecordable?: boolean;
}

/** A browser gives words no keys of their own. */
const answerToEnter = (onPress: () => void): object => ({
  onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onPress(),
});

/** Words within a text that lead somewhere. They look like the text around them, underlined. */
export const TextLink = ({ onPress, style, isRecordable = true, children }: TextLinkProps) => (
  <Text
    role="link"
    onPress={onPress}
    {...answerToEnter(onPress)}
    style={[styles.link, style]}
    {...(isRecordable && recordable)}
  >
    {children}
  </Text>
);

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
