/*
 * Holds the layout, title, address box and button that the e-mail sign-in screens are built from.
 * The parts keep no state: values, busy flags and handlers come from the screen that uses them.
 */
import { type PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { TextBox, type TextBoxProps } from '@/components/global/TextBox';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** What all screens of the sign-in by e-mail share: much room, and one question. */
export const SignInPage = ({ children }: PropsWithChildren) => <View style={styles.page}>{children}</View>;

/**
 * Takes a plain string only, since the text is put in capitals here; nested elements have no
 * toUpperCase.
 */
export const PageTitle = ({ children }: { children: string }) => (
  <Text style={styles.title} role="heading" {...recordable}>
    {children.toUpperCase()}
  </Text>
);

/**
 * The caller's props are spread last and so win: LoginRegistrationForm turns the 'done' key into
 * 'next'. The name can't be passed, which keeps the address under email in each form.
 */
export const EmailBox = (
  props: Pick<TextBoxProps, 'disabled' | 'onSubmitEditing' | 'returnKeyType' | 'blurOnSubmit'>,
) => (
  <TextBox
    name="email"
    type="email"
    label={t('common.email')}
    placeholder={t('common.emailPlaceholder')}
    returnKeyType="done"
    {...props}
  />
);

interface NextButtonProps {
  text: string;
  onPress: () => void;
  /**
   * Locks the button and shows it as loading, both at once.
   */
  isBusy: boolean;
}

/** The way on. While it is taken, it can't be taken again. */
export const NextButton = ({ text, onPress, isBusy }: NextButtonProps) => (
  <LongButton
    leftText={text}
    rightIcon={<Icon name="arrowRight" color={$palette.white} />}
    onPress={onPress}
    disabled={isBusy}
    isLoading={isBusy}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: $space.xl, paddingTop: $space.l, paddingBottom: 96, paddingHorizontal: $space.edge },
  title: { ...$type.pageTitle, color: $palette.textBlack },
});
