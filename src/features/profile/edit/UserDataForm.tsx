/*
 * Draws the name, last name and phone boxes on top of a form object that the parent owns and
 * submits. FormProvider shares that object with the inputs, and the keyboard's next key leads from
 * the name to the last name and on to the phone. The one thing it starts by itself is a check of
 * the phone, when the customer's stored number counts as invalid.
 */
import { useEffect } from 'react';
import { FormProvider, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { useFocusOrder } from '@/components/global/forms';
import { PhoneInput } from '@/components/global/PhoneInput';
import { TextBox } from '@/components/global/TextBox';
import { t } from '@/i18n';
import { useVerifyUserPhone } from '@/navigation/useVerifyUserPhone';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { $space } from '@/styles/layout';

import { SectionTitle } from './SectionTitle';
import { type UserData } from './userData';

interface UserDataFormProps {
  userDataFormMethods: UseFormReturn<UserData>;
  isActionInProgress: boolean;
}

/** Names and phone. Whoever has an outdated number sees at once what is wrong with it. */
export function UserDataForm({ userDataFormMethods, isActionInProgress }: UserDataFormProps) {
  // useEditProfile builds the validation schema from the same store and selector, so the code
  // shown beside the number and the rule that checks it belong to one country.
  const { code } = useCountriesStore(orDefaultCountry);
  const { isPhoneValid } = useVerifyUserPhone();
  // The first box has no ref because no other box sends the focus to it; lastName and phone need
  // theirs for focusNextField to reach them.
  const { hold, focusNextField } = useFocusOrder<keyof UserData>();
  const { trigger } = userDataFormMethods;

  // Validation would otherwise wait for the customer to act. Triggering the phone field alone
  // shows its error on arrival and leaves the names unmarked.
  useEffect(() => {
    if (!isPhoneValid) void trigger('phone');
  }, [isPhoneValid, trigger]);

  return (
    <FormProvider {...userDataFormMethods}>
      <View style={styles.section}>
        <SectionTitle>{t('profile.personalInfo')}</SectionTitle>
        <TextBox
          name="name"
          label={t('common.name')}
          placeholder={t('common.namePlaceholder')}
          returnKeyType="next"
          blurOnSubmit={false}
          onSubmitEditing={focusNextField('lastName')}
          disabled={isActionInProgress}
        />
        <TextBox
          ref={hold('lastName')}
          name="lastName"
          label={t('common.lastName')}
          placeholder={t('common.lastNamePlaceholder')}
          returnKeyType="next"
          blurOnSubmit={false}
          onSubmitEditing={focusNextField('phone')}
          disabled={isActionInProgress}
        />
        <PhoneInput
          ref={hold('phone')}
          name="phone"
          label={t('common.phone')}
          countryCode={code}
          returnKeyType="done"
          disabled={isActionInProgress}
        />
      </View>
    </FormProvider>
  );
}

const styles = StyleSheet.create({ section: { gap: $space.l } });
