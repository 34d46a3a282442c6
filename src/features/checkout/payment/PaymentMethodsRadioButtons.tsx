/*
 * Draws a radio button for each payment method that this customer can choose in their country. The
 * list comes through the filters of `offer`, and the checked state from the payments store. A
 * press goes to `useChooseMethod`, which writes that store and so redraws the buttons; no choice
 * is kept here.
 */
import { type PaymentMethod } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { RowRadio } from '@/components/global/RadioButton';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCustomer } from '@/services/useCustomer';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getNamePaymentMethodsByIdUtility } from '@/utils/payments';

import { getMethodsOfCountry, getOfferedMethods } from './offer';
import { useChooseMethod } from './useChooseMethod';

/** The most that stand side by side, where they fit. */
const longestLine = 3;

export function PaymentMethodsRadioButtons({ paymentMethods }: { paymentMethods: PaymentMethod[] }) {
  const { code } = useCountriesStore(orDefaultCountry);
  const { isRegistered } = useCustomer();
  const chosenId = usePaymentsStore((state) => state.selectedPaymentMethodId);
  const choose = useChooseMethod();
  // Counts before cards are withheld from customers without an account, so signing in doesn't
  // change the layout. Of four methods in Venezuela an anonymous customer sees three, still in
  // pairs because 4 > 3. In Chile the same four come to two, on one line.
  const isInPairs = getMethodsOfCountry(paymentMethods, code).length > longestLine;
  return (
    <View style={styles.methods} role="radiogroup" aria-label={t('checkout.paymentMethods.title')}>
      {getOfferedMethods(paymentMethods, code, !isRegistered).map(({ id }) => (
        <Touchable
          key={id}
          role="radio"
          aria-checked={id === chosenId}
          onPress={() => choose(id)}
          style={[styles.method, isInPairs && styles.half]}
        >
          <RowRadio isSelected={id === chosenId} />
          <Text style={styles.name} {...recordable}>
            {getNamePaymentMethodsByIdUtility(id, code)}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * `half` comes later in the style array and so overrides `flexGrow: 1`; otherwise a lone last
 * button would stretch across its line. Two widths of 45% leave room for the gap, and a third
 * wraps.
 */
const styles = StyleSheet.create({
  methods: { flexDirection: 'row', flexWrap: 'wrap', gap: $space.s },
  method: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    flexShrink: 1,
    gap: $space.s,
    minHeight: $touchSize,
  },
  half: { flexGrow: 0, width: '45%' },
  name: { ...$type.body, flexShrink: 1, color: $palette.textBlack },
});
