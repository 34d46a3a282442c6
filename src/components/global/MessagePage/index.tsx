/*
 * Lays out a full page with a picture, a title and, if given, a description, further content and a
 * column of buttons. It keeps no state: each button calls the handler of its own action, and what
 * follows is up to the caller.
 */
import { type PropsWithChildren, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Button } from '../Button';
import { CustomIcon } from '../CustomIcon';

export interface PageAction {
  /**
   * Also the React key of the button, so two actions on a page need different texts.
   */
  text: string;
  onPress: () => void;
  /**
   * Used directly as a key of `styles`: a new look needs an entry of the same name there.
   */
  look: 'main' | 'dark' | 'light';
}

interface MessagePageProps extends PropsWithChildren {
  picture: ReactNode;
  title: string;
  description?: string;
  /**
   * Drawn from top to bottom in the order given. An empty list draws no block, and so leaves no
   * margin behind.
   */
  actions?: PageAction[];
}

/** A page with one thing to say. On a small phone, or with large letters, it scrolls. */
export const MessagePage = ({ picture, title, description, actions = [], children }: MessagePageProps) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content} alwaysBounceVertical={false}>
    <CustomIcon icon={picture} />
    <Text style={styles.title} role="heading" {...recordable}>
      {title}
    </Text>
    {description ? (
      <Text style={styles.description} {...recordable}>
        {description}
      </Text>
    ) : null}
    {children}
    {actions.length > 0 && (
      <View style={styles.actions}>
        {actions.map(({ text, onPress, look }) => (
          <Button
            key={text}
            viewStyle={[styles.button, styles[look]]}
            textStyle={look === 'light' && styles.lightText}
            onPress={onPress}
          >
            {text}
          </Button>
        ))}
      </View>
    )}
  </ScrollView>
);

/**
 * `flexGrow` makes the content at least as high as the page, so a short message sits in the middle
 * while a long one can still grow and scroll. Widths multiply: on a page 400 wide the content has
 * 360, and a button 70% of that, 252.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: $palette.white },
  content: {
    flexGrow: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: '90%',
    gap: $space.m,
    paddingVertical: $space.xxl,
  },
  // As wide as the page: a long word without a blank breaks at its edge.
  title: { ...$type.pageTitle, alignSelf: 'stretch', textAlign: 'center', color: $palette.textBlack },
  description: { ...$type.body, textAlign: 'center', color: $palette.gray4 },
  actions: { alignSelf: 'stretch', alignItems: 'center', gap: $space.m, marginTop: $space.m },
  button: { width: '70%' },
  main: { borderRadius: $radius.small, backgroundColor: $palette.red1 },
  dark: { borderRadius: $radius.pill, backgroundColor: $palette.textBlack },
  light: {
    borderRadius: $radius.pill,
    borderWidth: 1,
    borderColor: $palette.gray2,
    backgroundColor: $palette.gray1,
  },
  lightText: { color: $palette.textBlack },
});
