/*
 * Draws the registration form: name, last name, phone and consents in a scroll area, with the
 * button that submits them in a footer below. State and actions come from useSecondStep.
 * FormProvider hands the form down, which is why the fields get a name here but no value. While
 * isBusy is set, the three inputs and the button are disabled, but the header keeps working.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { FormProvider } from 'react-hook-form';
import { ScrollView, StyleSheet, Text, type TextInput, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { HeaderScreen } from '@/components/global/HeaderScreen';
import { LongButton } from '@/components/global/LongButton';
import { PhoneInput } from '@/components/global/PhoneInput';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { TextBox } from '@/components/global/TextBox';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Consents } from '../consents/Consents';
import { useSecondStep } from './useSecondStep';

/** A new customer says once who they are, and what they agree to. */
export function SecondStep() {
  const { navigate } = useNavigation();
  // omit is more than a way back: it looks for an existing profile, with a limit of 2000 ms, and
  // undoes the sign-in if none is found.
  const { form, country, isBusy, submit, omit } = useSecondStep();
  // Any gap on the way to the link ends in the fallback, so Consents isn't handed undefined while
  // the parameters are still missing.
  const deUnaUrl = useAppParametersStore(
    (state) => state.appParameters?.legalTerms?.deUnaTermsAndConditions ?? '',
  );
  // These refs carry the focus from name to last name to phone when the return key is pressed. The
  // first two fields set blurOnSubmit to false, so the keyboard stays up between them.
  const lastName = useRef<TextInput>(null);
  const phone = useRef<TextInput>(null);
  // Both header buttons do the same. The promise is dropped because the handlers have no use for
  // it.
  const leave = () => void omit();
  return (
    <View style={styles.page}>
      <HeaderScreen
        primaryTitle={t('secondStep.title')}
        onPressLeftButton={leave}
        onPressRightButton={leave}
        rightLabel={t('secondStep.omitRegister')}
        rightImage={
          <Text style={styles.omit} {...recordable}>
            {t('secondStep.omitRegister')}
          </Text>
        }
      />
      <FormProvider {...form}>
        <ScrollView
          contentContainerStyle={styles.form}
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
        >
          <Text style={styles.subtitle} {...recordable}>
            {t('secondStep.subtitle')}
          </Text>
          <TextBox
            name="name"
            label={t('common.name')}
            placeholder={t('common.namePlaceholder')}
            returnKeyType="next"
            blurOnSubmit={false}
            onSubmitEditing={() => lastName.current?.focus()}
            disabled={isBusy}
          />
          <TextBox
            ref={lastName}
            name="lastName"
            label={t('common.lastName')}
            placeholder={t('common.lastNamePlaceholder')}
            returnKeyType="next"
            blurOnSubmit={false}
            onSubmitEditing={() => phone.current?.focus()}
            disabled={isBusy}
          />
          <PhoneInput
            ref={phone}
            name="phone"
            label={t('common.phone')}
            countryCode={country.code}
            returnKeyType="done"
            disabled={isBusy}
          />
          <Consents
            showTermsAndConditions
            deUnaUrl={deUnaUrl}
            openDocument={(url) => navigate('DocumentWebView', { url })}
          />
        </ScrollView>
      </FormProvider>
      <SafeAreaView edges={['bottom']} style={styles.footer}>
        <LongButton
          centerText={t('secondStep.createAccount')}
          onPress={submit}
          disabled={isBusy}
          isLoading={isBusy}
        />
      </SafeAreaView>
    </View>
  );
}

/**
 * The template's own scrolling is turned off because the form brings a ScrollView; inside another
 * one, the footer would scroll away with the fields.
 */
export const SecondStepScreen = () => (
  <ScreenTemplate scrollable={false}>
    <SecondStep />
  </ScreenTemplate>
);

/**
 * The page fills the height, which keeps the footer at the bottom edge. Form and footer share the
 * same horizontal padding, so the button lines up with the fields.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  omit: { ...$type.smallLabel, color: $palette.textBlack },
  form: { gap: $space.l, paddingTop: $space.s, paddingBottom: $space.xl, paddingHorizontal: $space.edge },
  subtitle: { ...$type.body, color: $palette.gray9 },
  footer: {
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
    backgroundColor: $palette.white,
    ...$shadow.sheet,
  },
});
