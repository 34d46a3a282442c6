/*
 * Draws a number entry behind a flag and a dialling code, and ties it to a form field. `useEntry`
 * takes the form's side of the props and gives back three parts: `field` has the value and its
 * change handler, `state` goes to the surrounding `Field`, and `focus` goes to the `TextInput`.
 * The country decides the flag, the code and the default placeholder, but doesn't change what is
 * typed.
 */
import { type CountryCode } from '@crunvo/records';
import { type Ref } from 'react';
import { type RegisterOptions } from 'react-hook-form';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';

import { CONSTANTS } from '@/config/constants';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCountryFlagIconUtility } from '@/utils/countries';
import { getCountrySettingsUtility } from '@/utils/phones';

import { entryStyle, Field } from '../TextBox/Field';
import { useEntry } from '../TextBox/useEntry';

/**
 * What a form may set on the `TextInput` itself. All but `placeholderTextColor` and `onFocus`,
 * which are taken out by name, reach it through `...entry`.
 */
type EntryProps = Pick<
  TextInputProps,
  'placeholderTextColor' | 'returnKeyType' | 'onSubmitEditing' | 'onFocus' | 'testID'
>;

export interface PhoneInputProps extends EntryProps {
  name: string;
  rules?: RegisterOptions;
  defaultValue?: string;
  label?: string;
  countryCode?: CountryCode;
  customPlaceholder?: string;
  disabled?: boolean;
  /** The entry itself, so that a form can move on to its next field. */
  ref?: Ref<TextInput>;
}

/** A phone number as it is dialled within its country: the field never holds the dialling code before it. */
export function PhoneInput({
  name,
  rules,
  defaultValue,
  label,
  countryCode = CONSTANTS.TESSAL.DEFAULT_COUNTRY.code,
  customPlaceholder,
  disabled = false,
  placeholderTextColor = $palette.gray4,
  onFocus,
  ref,
  ...entry
}: PhoneInputProps) {
  // `onFocus` and `ref` are handed over here, so `entry` no longer has them. Below, `focus` is
  // spread after `entry`, so its props win over those of the same name.
  const { field, state, focus } = useEntry({ name, rules, defaultValue, onFocus, ref });
  // The `?.` below allows for a country without settings: its dialling code and default
  // placeholder are then blank, and the entry is still drawn.
  const country = getCountrySettingsUtility(countryCode);

  return (
    <Field
      label={label}
      {...state}
      isDisabled={disabled}
      before={
        <View style={styles.country}>
          {getCountryFlagIconUtility(countryCode, 24)}
          <Text style={styles.code}>{country?.phoneCode}</Text>
        </View>
      }
    >
      <TextInput
        {...entry}
        {...focus}
        aria-label={label}
        value={field.value ?? ''}
        onChangeText={field.onChange}
        editable={!disabled}
        keyboardType="numeric"
        placeholder={customPlaceholder ?? country?.placeHolder}
        placeholderTextColor={placeholderTextColor}
        style={entryStyle}
      />
    </Field>
  );
}

const styles = StyleSheet.create({
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.s,
    paddingRight: $space.m,
    borderRightWidth: 1,
    borderRightColor: $palette.gray2,
  },
  // On one line with the number after it, which has no line height either.
  code: { ...$type.body, lineHeight: undefined, color: $palette.textBlack },
});
