/*
 * Asks a customer who pays in cash whether they bring the exact amount, and otherwise shows the
 * change for the note they type. The answer sits in the checkout store, while the note sits in a
 * form that the caller passes in. `CashPayment` mounts `Change` only while the answer is no, and
 * `Change` works out the difference anew whenever the field changes, without storing it.
 */
import { type UseFormReturn, FormProvider, useWatch } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';

import { logBrazeCashChangeSetUtility, logCashChangeSetUtility } from '@/analytics';
import { Switch } from '@/components/global/Switch';
import { TextBox } from '@/components/global/TextBox';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { currencyFormatUtility, readTypedAmount } from '@/utils/money';

/** What the customer hands over. */
export type CashForm = UseFormReturn<{ amount: string }>;

export interface CashPaymentProps {
  /**
   * One form for both components: `CashPayment` empties it, `Change` watches it and provides it to
   * the text box.
   */
  cashPaymentFormMethods: CashForm;
  /** What is to be paid, in whole coins. */
  total: number;
}

const Amount = ({ label, amount }: { label: string; amount: number }) => (
  <View style={styles.amount}>
    <Text style={styles.label} {...recordable}>
      {label}
    </Text>
    <Text style={styles.number} {...recordable}>
      {currencyFormatUtility({ number: amount })}
    </Text>
  </View>
);

/** The note that the customer hands over, and what they get back. */
function Change({ cashPaymentFormMethods, total }: CashPaymentProps) {
  // An empty or missing amount counts as 0, and text that isn't a number as NaN, which goes on to
  // the formatter as it is. The change never falls below zero: for a bill of 18000, a typed 20000
  // shows 2000, and 15000 shows 0.
  const typed = Number(useWatch({ control: cashPaymentFormMethods.control, name: 'amount' }) ?? 0);
  return (
    <FormProvider {...cashPaymentFormMethods}>
      <TextBox
        name="amount"
        type="number"
        label={t('checkout.quantityToPay')}
        placeholder="$ 0.00"
        returnKeyType="done"
        formatter={(_previous, text) => readTypedAmount(text)}
      />
      {total > 0 && (
        <View style={styles.amounts}>
          <Amount label={t('checkout.yourBillIs')} amount={total} />
          <Amount
            label={t('checkout.yourChangeIs')}
            amount={Number.isNaN(typed) ? typed : Math.max(0, typed - total)}
          />
        </View>
      )}
    </FormProvider>
  );
}

/** Whoever pays in cash says whether they need change. */
export function CashPayment({ cashPaymentFormMethods, total }: CashPaymentProps) {
  const { payWithExactAmount, setPayWithExactAmount } = useCheckoutStore();
  // Empties the note first, so that an earlier amount isn't there when the field comes back.
  // `payWithExactAmount` keeps the value of this render even after the store is set, so the store
  // and both logs get the same new answer.
  const onPayWithExactValueHandle = () => {
    cashPaymentFormMethods.reset({ amount: '' });
    setPayWithExactAmount(!payWithExactAmount);
    logCashChangeSetUtility(!payWithExactAmount);
    logBrazeCashChangeSetUtility(!payWithExactAmount);
  };
  return (
    <>
      <View style={styles.row}>
        <Text style={styles.question} {...recordable}>
          {t('checkout.payWithExactAmount')}
        </Text>
        <Switch
          active={payWithExactAmount}
          label={t('checkout.payWithExactAmount')}
          onPress={onPayWithExactValueHandle}
        />
      </View>
      {!payWithExactAmount && <Change cashPaymentFormMethods={cashPaymentFormMethods} total={total} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  question: { ...$type.body, flex: 1, color: $palette.textBlack },
  amounts: { flexDirection: 'row', gap: $space.m },
  amount: {
    flex: 1,
    gap: $space.xs,
    padding: $space.m,
    borderRadius: $radius.small,
    backgroundColor: $palette.gray1,
  },
  label: { ...$type.small, color: $palette.gray9 },
  number: { ...$type.label, color: $palette.textBlack },
});
