/*
 * Asks for the customer data that an order needs, in a form whose fields depend on the country and
 * on whether there is an account. `useMissingData` first finds out whether anything has to be
 * asked, and a spinner stands in until then. After that the form mounts with the profile, if one
 * was read, and `useAdditionalUserInfo` supplies its values, its rules and its submission. The
 * form is a component of its own so that its hooks start when the profile is known.
 */
import { type User } from '@crunvo/records';
import { FormProvider, useWatch } from 'react-hook-form';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFocusOrder } from '@/components/global/forms';
import { LongButton } from '@/components/global/LongButton';
import { PhoneInput } from '@/components/global/PhoneInput';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Select } from '@/components/global/Select';
import { TextBox } from '@/components/global/TextBox';
import { CHILE } from '@/config/countries';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { type UserFormValues } from '@/stores/useCheckoutStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getDocumentTypeItemsByCountryCodeUtility } from '@/utils/documents';

import { useAdditionalUserInfo } from './useAdditionalUserInfo';
import { useMissingData } from './useMissingData';

/**
 * `profile` stays undefined for a customer without an account, who therefore gets the email and
 * name fields too.
 */
export function AdditionalUserInfoForm({ profile }: { profile?: User }) {
  const { form, country, isRegistered, isBusy, submit } = useAdditionalUserInfo(profile);
  // Watched, so that choosing another type renders the form again and the keyboard for the number
  // follows.
  const documentType = useWatch({ control: form.control, name: 'documentType' });
  const { hold, focusNextField } = useFocusOrder<keyof UserFormValues>();
  // Chains the fields by the return key: `entry('email', 'name')` registers the email field under
  // its name and moves on to the name field. `blurOnSubmit: false` keeps the keyboard open during
  // the move. The chain runs email, name, last name, phone, document, and starts at the phone for
  // an account. The document type is a choice without a return key, so the phone leads past it.
  const entry = (name: keyof UserFormValues, next: keyof UserFormValues) => ({
    name,
    ref: hold(name),
    disabled: isBusy,
    returnKeyType: 'next' as const,
    blurOnSubmit: false,
    onSubmitEditing: focusNextField(next),
  });

  // Chile's numbers can end in a K, and passports have letters everywhere.
  const hasLetters = country.code === CHILE.code || documentType === 'PASSPORT';
  // The number is the last field and has no `entry`: its return key submits instead of moving on.
  // While a submission runs, the fields and the button are disabled together.
  return (
    <FormProvider {...form}>
      <View style={styles.form}>
        {!isRegistered && (
          <>
            <TextBox
              {...entry('email', 'name')}
              type="email"
              label={t('common.email')}
              placeholder={t('common.emailPlaceholder')}
            />
            <TextBox
              {...entry('name', 'lastName')}
              label={t('common.name')}
              placeholder={t('common.namePlaceholder')}
            />
            <TextBox
              {...entry('lastName', 'phone')}
              label={t('common.lastName')}
              placeholder={t('common.lastNamePlaceholder')}
            />
          </>
        )}
        <PhoneInput {...entry('phone', 'document')} label={t('common.phone')} countryCode={country.code} />
        <Select<UserFormValues>
          name="documentType"
          label={t('common.documentType')}
          items={getDocumentTypeItemsByCountryCodeUtility(country.code)}
          trigger={form.trigger}
          triggerNameField="document"
          disabled={isBusy}
        />
        <TextBox
          name="document"
          ref={hold('document')}
          disabled={isBusy}
          keyBoardType={hasLetters ? 'default' : 'numeric'}
          label={t('common.documentNumber')}
          placeholder={t('common.documentNumberPlaceholder')}
          returnKeyType="done"
          onSubmitEditing={submit}
        />
        <LongButton
          centerText={t('common.continue')}
          customStyle={styles.continue}
          onPress={submit}
          disabled={isBusy || !form.formState.isValid}
          isLoading={isBusy}
        />
      </View>
    </FormProvider>
  );
}

/** What an order or a coupon has to know of its customer, and the app doesn't yet. */
export function AdditionalUserInfo() {
  // Added to the padding below the form, so a bottom inset of 34 leaves 34 plus `$space.xl` under
  // the button.
  const { bottom } = useSafeAreaInsets();
  const { isAsked, profile } = useMissingData();
  // The spinner also stays for an account with a complete profile: `useMissingData` leads it on
  // without setting `isAsked`.
  if (!isAsked) return <ActivityIndicator style={styles.waiting} color={$palette.red1} />;
  // With `handled`, a press on the button counts while the keyboard is open. By default the first
  // tap would just close the keyboard.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.page, { paddingBottom: bottom + $space.xl }]}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      <Text style={styles.title} role="heading" {...recordable}>
        {t('additionalUserInfo.header').toUpperCase()}
      </Text>
      <AdditionalUserInfoForm profile={profile} />
    </ScrollView>
  );
}

/**
 * The template's scrolling is off because the content brings its own `ScrollView`; one vertical
 * scroller inside another would compete for the same gesture.
 */
export const AdditionalUserInfoScreen = () => (
  <ScreenTemplate scrollable={false}>
    <AdditionalUserInfo />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  waiting: { flex: 1 },
  page: { gap: $space.xl, paddingHorizontal: $space.edge },
  title: { ...$type.title, color: $palette.textBlack },
  form: { gap: $space.l },
  continue: { marginTop: $space.s },
});
