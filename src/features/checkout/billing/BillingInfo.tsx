/*
 * Shows the billing part of checkout, from the vendor's invoice settings, the customer's wish and
 * the billing record selected in its store. The settings decide whether the section appears and
 * whether the customer is asked; the answer then decides whether anything stands below the
 * question. A customer without an account gets the consent with its form, one with an account the
 * selected record or an empty form. Both forms write into the form object from the props, which is
 * submitted elsewhere, hence `hideButton`.
 */
import { type InvoiceSettings } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { FormProvider, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Switch } from '@/components/global/Switch';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useFetchBillingData } from '@/services/billingData/hooks';
import { useBillingDataStore } from '@/stores/useBillingDataStore';
import { type BillingFormValues } from '@/stores/useCheckoutStore';
import { $space, hitSlopFor } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { BillingInfoFormFields } from '../../profile/billing/BillingInfoFormFields';
import { actionStyle, Section } from '../Section';
import { AnonymousBillingInfoForm } from './AnonymousBillingInfoForm';
import { isInvoiceIssued, isInvoiceOptional } from './invoicing';
import { useWantBillingInfo } from './useWantBillingInfo';

export interface BillingInfoProps {
  /**
   * Partial, so a flag can be undefined. The helpers in `invoicing` compare with `true`, which
   * makes undefined count as no.
   */
  invoiceSettings: Partial<InvoiceSettings>;
  isAnonymous: boolean;
  billingFormMethods: UseFormReturn<BillingFormValues>;
}

function ChangeLink() {
  const { navigate } = useNavigation();
  return (
    <Touchable
      hitSlop={hitSlopFor($type.smallLabel.lineHeight)}
      onPress={() => navigate('BillingInfo', { comingFrom: 'Checkout' })}
    >
      <Text style={actionStyle} {...recordable}>
        {t('common.change')}
      </Text>
    </Touchable>
  );
}

/**
 * The switch takes its position from the store. `useWantBillingInfo` writes the wish to storage
 * first and updates the store after that, so a failed write leaves the switch where it was.
 */
const WishRow = ({ isWanted, onPress }: { isWanted: boolean; onPress: () => void }) => (
  <View style={styles.row}>
    <Text style={styles.question} {...recordable}>
      {t('checkout.wantBillingInfo')}
    </Text>
    <Switch active={isWanted} onPress={onPress} label={t('checkout.wantBillingInfo')} />
  </View>
);

/** The record that the invoice names, or the form for a first one. */
function RecordOrForm({ billingFormMethods }: Pick<BillingInfoProps, 'billingFormMethods'>) {
  // Subscribed here, so selecting a record on another screen replaces the form with that record.
  const record = useBillingDataStore((state) => state.selectedBillingData);
  if (!record)
    return (
      <FormProvider {...billingFormMethods}>
        <BillingInfoFormFields method="POST" hideButton />
      </FormProvider>
    );
  return (
    <View style={styles.row}>
      <Icon name="billing" />
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={1}>
          {record.name}
        </Text>
        <Text style={styles.document}>{record.document}</Text>
      </View>
    </View>
  );
}

/** To whom the order is invoiced, where the vendor issues invoices. */
export function BillingInfo({ invoiceSettings, isAnonymous, billingFormMethods }: BillingInfoProps) {
  // The three hooks stand above the early return because React needs the same hooks in the same
  // order on each render, also when the settings change.
  const { isWanted, onChangeWantBillingInfo } = useWantBillingInfo();
  const hasRecord = useBillingDataStore((state) => state.selectedBillingData !== undefined);
  // Until the records have arrived the list counts as empty, and the link to change then depends
  // on the selected record alone.
  const { data: records = [] } = useFetchBillingData();
  if (!invoiceSettings.allowInvoicing) return null;

  // With `allowInvoicing` alone, this is true whatever the wish. With `allowEndConsumerInvoicing`
  // as well, it follows `isWanted`.
  const isIssued = isInvoiceIssued(invoiceSettings, isWanted);
  // Two fetched records and none selected give both the form and the link, so an existing record
  // can be picked instead of typing one. With neither, there is nothing to change to.
  const canChange = isIssued && !isAnonymous && (hasRecord || records.length > 0);
  return (
    <Section title={t('checkout.billingData')} action={canChange && <ChangeLink />}>
      {isInvoiceOptional(invoiceSettings) && (
        <WishRow isWanted={isWanted} onPress={onChangeWantBillingInfo} />
      )}
      {isIssued && isAnonymous && <AnonymousBillingInfoForm billingFormMethods={billingFormMethods} />}
      {isIssued && !isAnonymous && <RecordOrForm billingFormMethods={billingFormMethods} />}
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  question: { ...$type.body, flex: 1, color: $palette.textBlack },
  texts: { flex: 1 },
  name: { ...$type.label, color: $palette.textBlack },
  document: { ...$type.small, color: $palette.gray9 },
});
