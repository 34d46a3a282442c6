/*
 * Lays out the form in which a customer completes or edits an address, and leaves the decisions to
 * `useNewAddress`, which supplies the form, the point on the map, the flags and the actions. The
 * fields find the form through `FormProvider`, and the refs held by `useEntries` move the focus
 * between them. Saving starts from the button below the scrolling part or from the keyboard's key
 * in the instructions; both call the same `submit`. While a save runs, `isSaving` disables the
 * fields, the map preview, the button and the header together.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { FormProvider } from 'react-hook-form';
import { ScrollView, StyleSheet, Text, type TextInput, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Button } from '@/components/global/Button';
import { PhoneInput } from '@/components/global/PhoneInput';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { TextBox } from '@/components/global/TextBox';
import { CHILE } from '@/config/countries';
import { t } from '@/i18n';
import { buildHeader } from '@/navigation/headers';
import { useRouteParams } from '@/navigation/useRouteParams';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { MapPreview } from './MapPreview';
import { getAddressDefaultRefValuesHelper } from './rules';
import { Tags } from './Tags';
import { useNewAddress } from './useNewAddress';

/** The way out, with or without the point on the map. */
function useFormHeader(close: () => void, disabled: boolean) {
  const navigation = useNavigation();
  const { showOmit } = useRouteParams('NewAddress');
  // A layout effect sets the header before the screen is painted, so that no other header shows
  // first. `close` and `disabled` are dependencies because the header keeps what it was given:
  // without them its button would go on calling the function of an earlier render, or stay enabled
  // during a save.
  useLayoutEffect(() => {
    // With `showOmit` the right button carries the word for leaving the details out, as label and
    // as styled text; otherwise `isClosing` is true. Spreading a falsy `showOmit` adds no keys.
    navigation.setOptions({
      header: buildHeader({
        isModal: true,
        isClosing: !showOmit,
        onPressRightButton: close,
        disabled,
        ...(showOmit && {
          rightLabel: t('common.omit'),
          rightImage: <Text style={styles.omit}>{t('common.omit')}</Text>,
        }),
      }),
    });
  }, [navigation, showOmit, close, disabled]);
}

/** The entries of the form, each of which leads on to the next one that is shown. */
function useEntries() {
  const entries = useRef(getAddressDefaultRefValuesHelper());
  // The names come from the helper's record, which leaves out `nickname`: that one is chosen by
  // tapping a tag and has no text input to focus.
  type Name = keyof typeof entries.current;
  return (name: Name, next?: Name) => ({
    name,
    // React passes the input when it mounts and null when it goes, so the record holds only inputs
    // that are on screen. `void` keeps the assignment from becoming the callback's return value,
    // which a ref callback should not have.
    ref: (entry: TextInput | null) => void (entries.current[name] = entry),
    returnKeyType: 'next' as const,
    // The next input is looked up when the key is pressed, because at render time the entries
    // further down have not registered yet. An entry without a `next`, such as the phone, moves no
    // focus.
    onSubmitEditing: () => next && entries.current[next]?.focus(),
  });
}

/** What a courier has to know to find the customer. */
export function NewAddress() {
  const { method } = useRouteParams('NewAddress');
  const address = useNewAddress();
  const { form, isValid, isSaving, country } = address;
  const entry = useEntries();
  useFormHeader(address.close, isSaving);

  // The order of props matters in the instructions box: its own `returnKeyType` and
  // `onSubmitEditing` come after the spread entry and replace those, so the key submits there
  // instead of moving on. The first line stays fully opaque while it is merely locked, and looks
  // disabled only during a save. The button likewise takes its grey background only when the form
  // is not valid yet; during a save it stays dark behind the white loader.
  return (
    <View style={styles.page}>
      <FormProvider {...form}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
        >
          <MapPreview point={address.point} disabled={isSaving} onPressAdjust={address.adjustLocation} />
          <View style={styles.form}>
            <TextBox
              {...entry('locationDetails', 'secondaryStreet')}
              label={t('common.locationDetails')}
              placeholder={t('common.locationDetails')}
              disabled={isSaving || !address.isFirstLineEditable}
              style={!isSaving && styles.readable}
            />
            {address.isSecondLineShown && (
              <TextBox
                {...entry('secondaryStreet', 'number')}
                label={t('common.secondaryStreet')}
                placeholder={t('common.secondaryStreet')}
                disabled={isSaving}
              />
            )}
            {country.code !== CHILE.code && (
              <TextBox
                {...entry('number', 'reference')}
                label={t('shippingAddress.homeNumber')}
                placeholder={t('shippingAddress.homeNumberPlaceholder')}
                disabled={isSaving}
              />
            )}
            <TextBox
              {...entry('reference', 'instructions')}
              label={t('common.reference')}
              placeholder={t('shippingAddress.placeholder')}
              disabled={isSaving}
            />
            <Tags name="nickname" disabled={isSaving} />
            <PhoneInput
              {...entry('phone')}
              label={t('common.phone')}
              customPlaceholder={t('common.noPhoneNumber')}
              countryCode={country.code}
              disabled={isSaving}
            />
            <TextBox
              {...entry('instructions')}
              label={t('common.instructions')}
              placeholder={t('common.instructionsPlaceholder')}
              multiline
              numberOfLines={4}
              blurOnSubmit
              returnKeyType="done"
              onSubmitEditing={address.submit}
              disabled={isSaving}
            />
          </View>
        </ScrollView>
      </FormProvider>
      <SafeAreaView edges={['bottom']} style={styles.footer}>
        <Button
          viewStyle={styles.save}
          disabledStyle={!isSaving && styles.unready}
          disabledTextStyle={styles.unreadyText}
          disabled={!isValid || isSaving}
          isLoading={isSaving}
          loaderColor={$palette.white}
          onPress={address.submit}
        >
          {t(method === 'PUT' ? 'common.updateAddress' : 'common.saveAddress')}
        </Button>
      </SafeAreaView>
    </View>
  );
}

/**
 * The template's own scrolling is off because the form brings a `ScrollView`, and its footer has
 * to stay in place below that.
 */
export const AddAddress = () => (
  <ScreenTemplate scrollable={false}>
    <NewAddress />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  omit: { ...$type.smallLabel, color: $palette.textBlack },
  form: { gap: $space.l, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  /** It can't be changed, but it is what the courier looks for. */
  readable: { opacity: 1 },
  footer: {
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
    backgroundColor: $palette.white,
    ...$shadow.sheet,
  },
  save: { minHeight: 54, borderRadius: $radius.pill, backgroundColor: $palette.black2 },
  unready: { backgroundColor: $palette.gray5 },
  unreadyText: { color: $palette.gray4 },
});
