/*
 * Draws the boxes for a typed card around a form that the caller owns. CreditCardForm shares that
 * form through a context, and Fields also hands it to two hooks: one sets the values that follow
 * from what is typed, the other fills in the holder once more is known of them. The country
 * decides whether the holder's name is asked for, which keyboard the document gets and, together
 * with an account, whether the card can be saved.
 */
import { FormProvider, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { Consent } from '@/components/global/Consent';
import { useFocusOrder } from '@/components/global/forms';
import { Select } from '@/components/global/Select';
import { TextBox } from '@/components/global/TextBox';
import { ARGENTINA, CHILE, COLOMBIA, VENEZUELA } from '@/config/countries';
import { t } from '@/i18n';
import { useFetchMercadoPagoCoDocumentsTypes } from '@/services/payments/mercadoPago/hooks';
import { useCustomer } from '@/services/useCustomer';
import { type CardFormValues } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { $space } from '@/styles/layout';
import {
  cardExpirationFormatUtility,
  cardNumberFormatterUtility,
  getCreditCardIconByTypeUtility,
} from '@/utils/cards';
import {
  getDocumentTypeItemsByCountryCodeUtility,
  getDocumentTypeItemsByMercadoPagoCoUtility,
} from '@/utils/documents';

import { CvvBox } from './CvvBox';
import { type CardForm } from './useCardForm';
import { useDerivedFields, useLateDefaults } from './useDerivedFields';

/** There a provider keeps cards for those who have an account. */
const countriesThatSave: string[] = [VENEZUELA.code, COLOMBIA.code, ARGENTINA.code];

/**
 * Takes the document types that the provider has named. While there are none, or the list is
 * empty, those of the country stand in, so the choice may change while the form is open.
 */
function useDocumentTypes() {
  const { code } = useCountriesStore(orDefaultCountry);
  const { data: types } = useFetchMercadoPagoCoDocumentsTypes();
  return types?.length
    ? getDocumentTypeItemsByMercadoPagoCoUtility(types)
    : getDocumentTypeItemsByCountryCodeUtility(code, true);
}

/**
 * With blurOnSubmit off the keyboard stays up while the focus moves on to the next box. The last
 * box, for the document, goes without this and closes it.
 */
const next = { returnKeyType: 'next', blurOnSubmit: false } as const;

/**
 * The fields are watched in here and not in CreditCardForm, because useWatch renders the component
 * that calls it again at each change.
 */
function Fields({ form }: { form: CardForm }) {
  const { code } = useCountriesStore(orDefaultCountry);
  const { isRegistered } = useCustomer();
  // A box is held under the name of its field, and the box before it asks for that name. The
  // number comes first, so nothing moves to it and it needs no ref.
  const { hold, focusNextField } = useFocusOrder<keyof CardFormValues>();
  const documentTypes = useDocumentTypes();
  // The card's type and the month and year of its expiry have no box. Without this call they would
  // keep their starting values, whatever is typed.
  useDerivedFields(form);
  useLateDefaults(form);
  // The type follows from the number and picks the icon and the length of the code: four digits
  // for 'amex', three for the rest. The consent isn't bound to the form by a name, so its value is
  // read here and written back with setValue.
  const [cardType, isSaved] = useWatch({ control: form.control, name: ['cardType', 'saveEsitefCard'] });
  return (
    <>
      <TextBox
        {...next}
        name="cardNumber"
        label={t('cardForm.labelNumber')}
        placeholder="0000 0000 0000 0000"
        type="number"
        autoComplete="cc-number"
        maxLength={19}
        formatter={cardNumberFormatterUtility}
        icon={getCreditCardIconByTypeUtility(cardType, 32)}
        onSubmitEditing={focusNextField('expirationDate')}
      />
      <View style={styles.pair}>
        <TextBox
          {...next}
          name="expirationDate"
          ref={hold('expirationDate')}
          label={t('cardForm.labelDate')}
          placeholder={t('cardForm.placeholderDate')}
          type="number"
          autoComplete="cc-exp"
          maxLength={5}
          formatter={cardExpirationFormatUtility}
          onSubmitEditing={focusNextField('cvv')}
          style={styles.date}
        />
        <CvvBox
          {...next}
          ref={hold('cvv')}
          placeholder="000"
          maxLength={cardType === 'amex' ? 4 : 3}
          onSubmitEditing={focusNextField('cardOwner')}
          style={styles.code}
        />
      </View>
      {code !== VENEZUELA.code && (
        <TextBox
          {...next}
          name="cardOwner"
          ref={hold('cardOwner')}
          label={t('cardForm.labelName')}
          placeholder="Ana Mora"
          autoComplete="cc-name"
          onSubmitEditing={focusNextField('cardDocument')}
        />
      )}
      <Select<CardFormValues>
        name="cardDocumentType"
        label={t('common.documentType')}
        items={documentTypes}
        trigger={form.trigger}
        triggerNameField="cardDocument"
      />
      <TextBox
        name="cardDocument"
        ref={hold('cardDocument')}
        label={t('common.documentNumber')}
        placeholder={t('common.documentNumberPlaceholder')}
        keyBoardType={code === CHILE.code ? 'default' : 'numeric'}
        returnKeyType="done"
      />
      {isRegistered && countriesThatSave.includes(code) && (
        <Consent
          isGiven={isSaved}
          onChange={(isGiven) => form.setValue('saveEsitefCard', isGiven)}
          pieces={[{ text: t('cardForm.saveEsitefCard') }]}
        />
      )}
    </>
  );
}

/** The card that pays, as the customer types it. */
export const CreditCardForm = ({ form }: { form: CardForm }) => (
  <FormProvider {...form}>
    <View style={styles.fields}>
      <Fields form={form} />
    </View>
  </FormProvider>
);

/**
 * The date and the code take 42% and 56% of the row, and space-between leaves the other 2% as the
 * gap.
 */
const styles = StyleSheet.create({
  fields: { gap: $space.l },
  pair: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  date: { width: '42%' },
  // Its label is long.
  code: { width: '56%' },
});
