/*
 * Asks for the account's email address before deletion, and offers to keep the account instead. A
 * valid form only opens the delete button; whether the address belongs to this account is checked
 * by the deletion hook after submitting. The field and both buttons are locked while isDeleting is
 * true, so the customer can't choose to stay while the request is under way.
 */
import { FormProvider, useFormState } from 'react-hook-form';
import { ScrollView, StyleSheet, Text } from 'react-native';

import { Button } from '@/components/global/Button';
import { deleteAccountFormSchema, useSchemaForm } from '@/components/global/forms';
import { LongButton } from '@/components/global/LongButton';
import { TextBox } from '@/components/global/TextBox';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface SecondStepProps {
  isDeleting: boolean;
  /**
   * Gets the values only after validation. A mismatch with the profile's address shows an error
   * toast and leaves this step open.
   */
  onDelete: (values: { email: string }) => void;
  onKeep: () => void;
}

/** The customer repeats the account's address, so that nobody deletes it by accident. */
export function SecondStep({ isDeleting, onDelete, onKeep }: SecondStepProps) {
  // A form of its own, apart from the first step's text. Going back unmounts this step, so the
  // address has to be typed again on return.
  const form = useSchemaForm(deleteAccountFormSchema, { defaultValues: { email: '' } });
  // control is passed explicitly because the FormProvider is rendered by this component and so
  // isn't above it.
  const { isValid } = useFormState({ control: form.control });
  return (
    <FormProvider {...form}>
      <ScrollView
        contentContainerStyle={styles.page}
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <Text style={styles.title} role="heading" {...recordable}>
          {t('profile.delete.secondTitle').toUpperCase()}
        </Text>
        <Text style={styles.text} {...recordable}>
          {t('profile.delete.recommendation')}
        </Text>
        <TextBox
          name="email"
          type="email"
          label={t('cardForm.labelEmail')}
          placeholder={t('common.emailPlaceholder')}
          returnKeyType="done"
          disabled={isDeleting}
        />
        <LongButton centerText={t('profile.delete.cancel')} onPress={onKeep} disabled={isDeleting} />
        <Button
          viewStyle={styles.delete}
          disabledStyle={isDeleting ? undefined : styles.disabled}
          textStyle={styles.deleteText}
          disabledTextStyle={styles.disabledText}
          isLoading={isDeleting}
          disabled={isDeleting || !isValid}
          onPress={() => void form.handleSubmit(onDelete)()}
        >
          {t('profile.delete.action2')}
        </Button>
      </ScrollView>
    </FormProvider>
  );
}

/**
 * The disabled look is for input that isn't valid yet; during the deletion the button keeps its
 * red outline.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: $space.l, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  title: { ...$type.pageTitle, color: $palette.textBlack },
  text: { ...$type.body, color: $palette.textBlack },
  delete: {
    minHeight: 54,
    borderWidth: 1,
    borderColor: $palette.red1,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  deleteText: { color: $palette.red1 },
  disabled: { borderColor: $palette.gray2, backgroundColor: $palette.gray1 },
  disabledText: { color: $palette.gray3 },
});
