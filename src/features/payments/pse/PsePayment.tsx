/*
 * Draws the fields for a bank transfer on top of a form that the caller owns. The `name` of a
 * field is the key under which react-hook-form keeps its answer, and FormProvider hands the form
 * down to the fields, so no answer is kept here. The banks and the types of document come from two
 * queries, and their Selects are left out while those lists are empty.
 */
import { FormProvider, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { Select } from '@/components/global/Select';
import { TextBox } from '@/components/global/TextBox';
import { t } from '@/i18n';
import { useFetchPseFinancialInstitutions, useFetchPseTypeDocument } from '@/services/payments/pse/hooks';
import { type PseFormValues } from '@/stores/useCheckoutStore';
import { $space } from '@/styles/layout';
import { entityTypesItems } from '@/utils/payments';

/**
 * The caller creates the form and passes it in, typed by the same PseFormValues that the checkout
 * store uses.
 */
export type PseForm = UseFormReturn<PseFormValues>;

/** Who transfers the money, and from which bank. */
export function PsePayment({ pseFormMethod }: { pseFormMethod: PseForm }) {
  // The empty default covers a query that is still loading and one that has failed: the Select is
  // then missing instead of opening on nothing, and appears when entries arrive.
  const { data: banks = [] } = useFetchPseFinancialInstitutions();
  const { data: documentTypes = [] } = useFetchPseTypeDocument();
  return (
    <FormProvider {...pseFormMethod}>
      <View style={styles.fields}>
        <TextBox
          name="name"
          label={t('common.name')}
          placeholder={t('common.namePlaceholder')}
          returnKeyType="done"
        />
        <TextBox
          name="lastName"
          label={t('common.lastName')}
          placeholder={t('common.lastNamePlaceholder')}
          returnKeyType="done"
        />
        <TextBox
          name="email"
          type="email"
          label={t('common.email')}
          placeholder={t('common.emailPlaceholder')}
          returnKeyType="done"
        />
        {documentTypes.length > 0 && (
          <Select<PseFormValues>
            name="documentType"
            label={t('common.documentType')}
            items={documentTypes}
            trigger={pseFormMethod.trigger}
            triggerNameField="document"
          />
        )}
        <TextBox
          name="document"
          label={t('common.documentNumber')}
          placeholder={t('common.documentNumberPlaceholder')}
          returnKeyType="done"
        />
        {banks.length > 0 && (
          <Select
            name="financialInstitution"
            label={t('checkout.paymentMethods.financialInstitution')}
            items={banks}
          />
        )}
        <Select name="entityType" label={t('checkout.paymentMethods.entityType')} items={entityTypesItems} />
      </View>
    </FormProvider>
  );
}

const styles = StyleSheet.create({ fields: { gap: $space.l } });
