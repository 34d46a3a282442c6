/*
 * Draws the three password boxes of the edit screen under a header that folds them. The values,
 * the validation and the submit belong to the form object handed in by the parent; the component's
 * own state is whether the section is open. FormProvider puts that object in context, which is why
 * the boxes get a field name and no value or change handler.
 */
import { useState } from 'react';
import { FormProvider, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { useFocusOrder } from '@/components/global/forms';
import { Icon } from '@/components/global/Icon';
import { TextBox } from '@/components/global/TextBox';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { $space, $touchSize } from '@/styles/layout';

import { SectionTitle } from './SectionTitle';
import { type Passwords } from './useChangePassword';

interface ChangePasswordFormProps {
  userPasswordFormMethods: UseFormReturn<Passwords>;
  isActionInProgress: boolean;
}

/** For whoever signs in with a password. It can be folded away. */
export function ChangePasswordForm({ userPasswordFormMethods, isActionInProgress }: ChangePasswordFormProps) {
  const [isOpen, setIsOpen] = useState(true);
  // focusNextField is called while rendering and gives back the handler for the keyboard's next
  // key. The name it gets has to be one that hold ties to a box through its ref. On the first two
  // boxes blurOnSubmit={false} keeps the keyboard up while the focus moves on.
  const { hold, focusNextField } = useFocusOrder<keyof Passwords>();
  // The field name doubles as the end of the translation key: box('newPassword') is labelled with
  // t('password.newPassword'). A field added to Passwords therefore needs a text under "password."
  // as well.
  const box = (name: keyof Passwords) => ({
    name,
    ref: hold(name),
    type: 'password',
    label: t(`password.${name}`),
    placeholder: t(`password.${name}`),
    disabled: isActionInProgress,
  });
  return (
    <FormProvider {...userPasswordFormMethods}>
      <View style={styles.section}>
        <Touchable style={styles.header} aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)}>
          <SectionTitle>{t('profile.security')}</SectionTitle>
          <Icon name={isOpen ? 'up' : 'down'} size={20} />
        </Touchable>
        {isOpen && (
          <>
            <TextBox
              {...box('currentPassword')}
              returnKeyType="next"
              blurOnSubmit={false}
              onSubmitEditing={focusNextField('newPassword')}
            />
            <TextBox
              {...box('newPassword')}
              returnKeyType="next"
              blurOnSubmit={false}
              onSubmitEditing={focusNextField('repeatNewPassword')}
            />
            <TextBox {...box('repeatNewPassword')} returnKeyType="done" />
          </>
        )}
      </View>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  section: { gap: $space.l },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: $touchSize,
  },
});
