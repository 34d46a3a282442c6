/*
 * Lets the customer correct a phone number, saves it to their profile and hands it to VerifyPhone.
 * Both ways out, saving and going back, only set next; an effect then navigates with it. Until
 * next is set, a hold keeps the screen from being closed, so the order is always state first,
 * navigation second.
 */
import { type Phone } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { FormProvider } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast from 'react-native-toast-message';

import { updatePhoneFormSchema, useSchemaForm } from '@/components/global/forms';
import { LongButton } from '@/components/global/LongButton';
import { PhoneInput } from '@/components/global/PhoneInput';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { CONSTANTS } from '@/config/constants';
import { ECUADOR } from '@/config/countries';
import { t } from '@/i18n';
import { useHold } from '@/navigation/heldScreens';
import { type Routes } from '@/navigation/routes';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { usePutUser } from '@/services/users/hooks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';
import { countriesPhoneCodes } from '@/utils/phones';

const { COUNTRIES } = CONSTANTS.TESSAL;

/** The customer corrects their number, which is then verified. */
export function UpdatePhone() {
  const navigation = useNavigation();
  const { phone, name, lastname } = useRouteParams('UpdatePhone');
  const { mutateAsync: putUser } = usePutUser();
  const { bottom } = useSafeAreaInsets();
  const { running, run } = useOneAtATime<'saving'>();
  // The parameters for VerifyPhone, and at the same time the sign that this screen may be left. It
  // stays undefined while the customer is still editing or saving.
  const [next, setNext] = useState<Routes['VerifyPhone']>();
  const isBusy = running !== undefined;

  // A phone without a country code counts as one from Ecuador. A code that isn't in the list
  // leaves country undefined: the form then falls back to Ecuador's rules, but save stops before
  // any request.
  const country = COUNTRIES.find(({ code }) => code === (phone?.countryIsoCode ?? ECUADOR.code));
  const countryCode = country?.code ?? ECUADOR.code;
  const form = useSchemaForm(updatePhoneFormSchema(countryCode), {
    defaultValues: { number: phone?.number ?? '' },
  });

  // The way back sends no code. What the app wants meanwhile, as it sees the profile change, is done here as well.
  const goBack = () => setNext({ phone, name, lastname, requestOtpCode: false });
  // A reset is dispatched again from here. A navigate is dropped, and anything else, such as the
  // back gesture, becomes goBack, unless a save is running, whose outcome decides instead.
  useHold(!next, ({ data: { action } }) => {
    if (action.type === 'RESET') navigation.dispatch(action);
    else if (action.type !== 'NAVIGATE' && !isBusy) goBack();
  });
  // Navigating from an effect, not from save or goBack, means that the hold has already been
  // rendered as lifted when the navigation starts.
  useEffect(() => {
    if (next) navigation.navigate('VerifyPhone', next);
  }, [next, navigation]);

  const save = async ({ number }: { number: string }) => {
    // Only the number comes from the form. The calling code is kept from the route's phone, or is
    // Ecuador's when there is none.
    const changed: Phone = {
      number,
      countryCode: phone?.countryCode ?? countriesPhoneCodes.EC.phoneCode,
      countryIsoCode: countryCode,
    };
    try {
      // Thrown inside the try so that it ends in the same report and toast as a failed request.
      if (!country) throw new Error('Country Id is required');
      await putUser({ country: { id: country.id }, name, lastname, phone: changed });
      // Comes after the profile is saved, so a code is asked for only for a number that was
      // stored. If saving fails, next stays undefined and the customer can try again here.
      setNext({ phone: changed, name, lastname, requestOtpCode: true });
    } catch (failure) {
      notify(failure, 'On submit update phone', 'UpdatePhone');
      Toast.show({ type: 'error', text1: getFailureText(failure, 'errors.user.onUpdate') });
    }
  };
  // Validation comes first, so an invalid number never reaches run and doesn't make the screen
  // busy.
  const submit = () => void form.handleSubmit((values) => run('saving', () => save(values)))();

  return (
    <View style={[styles.page, { paddingBottom: bottom + $space.l }]}>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('updatePhone.addYourPhone')}
      </Text>
      <FormProvider {...form}>
        <PhoneInput
          name="number"
          label={t('common.phone')}
          countryCode={countryCode}
          returnKeyType="done"
          disabled={isBusy}
        />
      </FormProvider>
      <LongButton
        centerText={t('updatePhone.confirmNumber')}
        customStyle={styles.confirm}
        onPress={submit}
        disabled={isBusy}
        isLoading={isBusy}
      />
    </View>
  );
}

export const UpdatePhoneScreen = () => (
  <ScreenTemplate scrollable={false}>
    <UpdatePhone />
  </ScreenTemplate>
);

/**
 * The automatic margin pushes the button to the bottom. That needs the page to fill the height,
 * hence flex here and a template that doesn't scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: $space.xl, paddingTop: $space.l, paddingHorizontal: $space.edge },
  title: { ...$type.title, color: $palette.textBlack },
  confirm: { marginTop: 'auto' },
});
