/*
 * Renders the inputs of a billing record inside a form that a parent provides, so it must stand
 * under a `FormProvider`. One table says which fields are shown, and from it follow the inputs
 * drawn, the order in which the keyboard leads through them and the list handed to the saving
 * hook. Saving starts from the button or from the keyboard's key on the last typed field. While
 * loading, all inputs and the button are disabled.
 */
import { type BillingData } from '@crunvo/records';
import { useFormContext, useWatch } from 'react-hook-form';
import { StyleSheet, type TextInputProps, View } from 'react-native';

import { useFocusOrder } from '@/components/global/forms';
import { LongButton } from '@/components/global/LongButton';
import { PhoneInput } from '@/components/global/PhoneInput';
import { Select } from '@/components/global/Select';
import { TextBox } from '@/components/global/TextBox';
import { CHILE } from '@/config/countries';
import { t } from '@/i18n';
import { type BillingFormValues } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { $space } from '@/styles/layout';
import { getDocumentTypeItemsByCountryCodeUtility } from '@/utils/documents';
import { defaultFunction } from '@/utils/records';

import { useSaveBillingData } from './useSaveBillingData';

type Field = keyof BillingFormValues;

/**
 * Only `method` is required. Left alone, the other props show address, phone and save button.
 */
export interface BillingInfoFormFieldsProps {
  hideAddress?: boolean;
  /** The screen around saves by itself: no key of the keyboard does. */
  hideButton?: boolean;
  hidePhone?: boolean;
  /** "POST" makes a record, "PUT" changes `billingData`. */
  method: 'POST' | 'PUT';
  /**
   * Counts only with "PUT"; with "POST" it is ignored even when given.
   */
  billingData?: BillingData;
  /**
   * Owned by the parent: the fields only read it, and the saving hook reports changes through
   * `setIsLoading`.
   */
  isLoading?: boolean;
  setIsLoading?: (isLoading: boolean) => void;
}

/** Whom an invoice names, as fields of the form around them. */
export function BillingInfoFormFields({
  hideAddress = false,
  hideButton = false,
  hidePhone = false,
  method,
  billingData,
  isLoading = false,
  setIsLoading = defaultFunction,
}: BillingInfoFormFieldsProps) {
  const { code } = useCountriesStore(orDefaultCountry);
  // Handed to the document type's Select together with the field name `document`, so that the
  // number can be validated when its type changes.
  const { trigger } = useFormContext<BillingFormValues>();
  // Watched, not read once, because the keyboard for the document number depends on it and has to
  // change with the choice.
  const documentType = useWatch<BillingFormValues, 'documentType'>({ name: 'documentType' });
  const { hold, focusNextField } = useFocusOrder<Field>();

  // The order of the keys matters: the keyboard follows it, so it has to match the order of the
  // inputs below. `default` is part of the form's values but has no input, and the last name is
  // asked for only with a new record.
  const isShown: Record<Field, boolean> = {
    name: true,
    lastName: method === 'POST',
    email: true,
    phone: !hidePhone,
    documentType: true,
    document: true,
    address: !hideAddress,
    default: false,
  };
  // `Object.keys` gives these names in the order they are written above.
  const visibleFields = (Object.keys(isShown) as Field[]).filter((field) => isShown[field]);
  const submitHandler = useSaveBillingData({
    billingData: method === 'PUT' ? billingData : undefined,
    visibleFields,
    setIsLoading,
  });

  /** The keyboard's own key leads to the next field that is typed in; the last one saves. */
  const leadOn = (field: Field): Partial<TextInputProps> => {
    // The document type is picked from a list and takes no typing, so it is skipped. From `email`
    // with the phone hidden, the rest is `documentType`, `document`, `address`, and the next is
    // `document`. With the address hidden as well, `document` finds nothing after it and counts as
    // the last.
    const next = visibleFields
      .slice(visibleFields.indexOf(field) + 1)
      .find((later) => later !== 'documentType');
    // Without `blurOnSubmit: false` the keyboard would close and open again between two fields.
    if (next) return { returnKeyType: 'next', blurOnSubmit: false, onSubmitEditing: focusNextField(next) };
    return { returnKeyType: 'done', onSubmitEditing: hideButton ? undefined : submitHandler };
  };
  // What every typed input shares. `hold` registers the input under its name, which is how
  // `focusNextField` finds it; an input without this would break the chain.
  const entry = (name: Field) => ({ name, ref: hold(name), disabled: isLoading, ...leadOn(name) });

  // Chile's numbers can end in a K, and passports have letters everywhere.
  const hasLetters = code === CHILE.code || documentType === 'PASSPORT';
  // The name, email, document type and number are always drawn. The rest ask the same table that
  // the keyboard follows, so focus is never led to an input that isn't there.
  return (
    <View style={styles.fields}>
      <TextBox {...entry('name')} label={t('common.name')} placeholder={t('common.namePlaceholder')} />
      {isShown.lastName && (
        <TextBox
          {...entry('lastName')}
          label={t('common.lastName')}
          placeholder={t('common.lastNamePlaceholder')}
        />
      )}
      <TextBox
        {...entry('email')}
        type="email"
        label={t('common.email')}
        placeholder={t('common.emailPlaceholder')}
      />
      {isShown.phone && <PhoneInput {...entry('phone')} label={t('common.phone')} countryCode={code} />}
      <Select<BillingFormValues>
        name="documentType"
        label={t('common.documentType')}
        items={getDocumentTypeItemsByCountryCodeUtility(code)}
        trigger={trigger}
        triggerNameField="document"
        disabled={isLoading}
      />
      <TextBox
        {...entry('document')}
        keyBoardType={hasLetters ? 'default' : 'numeric'}
        label={t('common.documentNumber')}
        placeholder={t('common.documentNumberPlaceholder')}
      />
      {isShown.address && (
        <TextBox
          {...entry('address')}
          label={t('common.address')}
          placeholder={t('common.addressPlaceholder')}
        />
      )}
      {!hideButton && (
        <LongButton
          centerText={t('billingInfo.saveData')}
          customStyle={styles.save}
          onPress={submitHandler}
          disabled={isLoading}
          isLoading={isLoading}
        />
      )}
    </View>
  );
}

/**
 * The gap already separates all inputs; the margin sets the button a little further apart.
 */
const styles = StyleSheet.create({
  fields: { gap: $space.l },
  save: { marginTop: $space.s },
});
