/*
 * Draws a bottom dialog with a heading, a description and two full-width buttons, one dark and one
 * light. It keeps no state: the texts, the visibility and what each button does or shows come from
 * the caller, as LocationUserModal passes them on from its hook.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BottomDialog } from '@/components/global/BottomDialog';
import { BrandStrips } from '@/components/global/BrandStrips';
import { Button, type ButtonProps } from '@/components/global/Button';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * The caller decides what a button does and when it is busy; its colours stay here. The text is
 * kept apart because it becomes the button's child.
 */
type Action = Pick<ButtonProps, 'onPress' | 'disabled' | 'isLoading'> & { text: string };

export interface PermissionDialogProps {
  visible: boolean;
  onClose?: () => void;
  /**
   * Already translated. It serves twice, as the dialog's name and, in capitals, as the heading.
   */
  title: string;
  description: string;
  /** The way that we recommend, and the other one. */
  actions: [Action, Action];
}

/** Asks where the customer is, and says what for. */
export const PermissionDialog = ({
  visible,
  onClose,
  title,
  description,
  actions,
}: PermissionDialogProps) => {
  // The order decides the look: the first action gets the dark button on top, the second the light
  // one below the divider.
  const [first, second] = actions;
  return (
    <BottomDialog visible={visible} name={title} onClose={onClose}>
      <View style={styles.content}>
        <BrandStrips />
        <Text style={styles.title} role="heading" {...recordable}>
          {title.toUpperCase()}
        </Text>
        <Text style={styles.description} {...recordable}>
          {description}
        </Text>
        <Button {...first} viewStyle={[styles.button, styles.dark]} loaderColor={$palette.white}>
          {first.text}
        </Button>
        <View style={styles.divider} />
        <Button
          {...second}
          viewStyle={[styles.button, styles.light]}
          textStyle={styles.lightText}
          loaderColor={$palette.textBlack}
        >
          {second.text}
        </Button>
      </View>
    </BottomDialog>
  );
};

/**
 * Each button's loader colour has to contrast with its background here: white on dark, black on
 * light. Change one without the other and the loader disappears into its button.
 */
const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    paddingTop: $space.xl,
    paddingBottom: $space.l,
    paddingHorizontal: $space.xl,
  },
  title: { ...$type.title, marginTop: $space.l, textAlign: 'center', color: $palette.textBlack },
  description: {
    ...$type.body,
    marginTop: $space.s,
    marginBottom: $space.xl,
    textAlign: 'center',
    color: $palette.gray9,
  },
  button: { width: '100%', minHeight: 54, borderRadius: $radius.pill },
  dark: { backgroundColor: $palette.textBlack },
  light: { backgroundColor: $palette.white },
  lightText: { color: $palette.textBlack },
  divider: { width: '100%', height: 1, marginVertical: $space.s, backgroundColor: $palette.gray2 },
});
