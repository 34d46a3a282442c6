/*
 * Shows an order once more, from the address to the totals, with the button that pays it.
 * useCheckout supplies the forms, consents, amounts and the pay handler; Checkout hands each
 * section its part and picks the sections by service and payment provider. Two small hooks look
 * after the ways out: one sets the header's back button, the other returns to the cart when
 * another customer takes over.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { LongButton } from '@/components/global/LongButton';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { TextLink } from '@/components/global/TextLink';
import { PaymentMethodId, PaymentProviderId } from '@/config/payments';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { buildHeader } from '@/navigation/headers';
import { useCustomer } from '@/services/useCustomer';
import { useFetchUser } from '@/services/users/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { isUserCompletelyRegisteredUtility } from '@/utils/customers';
import { currencyFormatUtility } from '@/utils/money';

import { SummaryTotals } from '../cart/totals/SummaryTotals';
import { BillingInfo } from './billing/BillingInfo';
import { TermsAndConditions } from './consents/TermsAndConditions';
import { TermsCheck } from './consents/TermsCheck';
import { CheckoutStoreInfo } from './delivery/CheckoutStoreInfo';
import { ShippingAddress } from './delivery/ShippingAddress';
import { PaymentMethods } from './payment/PaymentMethods';
import { Tips } from './tips/Tips';
import { useCheckout } from './useCheckout';

/** Back to the cart; whoever has typed their data for this order can still correct them. */
function useCheckoutHeader(): void {
  const navigation = useNavigation();
  const { data: profile } = useFetchUser();
  const isComplete = isUserCompletelyRegisteredUtility(profile);
  // A layout effect sets the header before the screen is painted. It runs again when the profile
  // becomes complete, or the button would keep the former way back.
  useLayoutEffect(() => {
    const onPressLeftButton = () =>
      isComplete ? navigation.navigate('ShoppingCartNavigator') : navigation.goBack();
    navigation.setOptions({ header: buildHeader({ onPressLeftButton }) });
  }, [navigation, isComplete]);
}

/** What is paid here is one customer's. Whoever takes their place, in a window beside, begins at a cart of their own. */
function useEndWithCustomer(): void {
  const navigation = useNavigation();
  const { uid } = useCustomer();
  // The initial value counts on the first render alone and no setter is taken, so this stays the
  // customer who opened the screen.
  const [payer] = useState(uid);
  // Both must be known, so a moment without a uid isn't taken for a new customer. If "a" opened
  // the screen, undefined changes nothing, while "b" ends it.
  const isReplaced = payer !== undefined && uid !== undefined && uid !== payer;
  // Navigating changes the state of other components, which must not happen during a render, so it
  // waits for the effect.
  useEffect(() => {
    if (isReplaced) navigation.navigate('ShoppingCartNavigator');
  }, [navigation, isReplaced]);
}

/** Where customers find answers about the payment page. */
function FrequentQuestions() {
  const { navigate } = useNavigation();
  // Selects the one string, so other changes to the parameters don't redraw the link.
  const url = useAppParametersStore((state) => state.appParameters?.legalTerms?.frequentQuestions ?? '');
  return (
    <TextLink
      style={styles.link}
      onPress={() => navigate('DocumentWebView', { url, headerTitle: t('checkout.faqs') })}
    >
      {t('checkout.faqs')}
    </TextLink>
  );
}

/** The last look at an order before it is placed. */
export function Checkout() {
  // Called once here and handed down in parts, so that the sections and the pay button work on the
  // same forms.
  const checkout = useCheckout();
  const { total, summary, dunaConsent, isPaying } = checkout;
  const { isRegistered } = useCustomer();
  // The selector answers yes or no, so moving between two services that aren't delivery doesn't
  // redraw the page on its account.
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  // Zero or less stands for no choice yet. Tips then gets undefined instead of false, and can tell
  // "nothing chosen" from "not a card".
  const methodId = usePaymentsStore((state) => state.selectedPaymentMethodId);
  // Decides on both the terms check and the link to the frequent questions. The Duna consent has a
  // condition of its own, so the two consents don't exclude each other.
  const isPaidOnPage = usePaymentsStore(
    (state) => state.selectedPaymentProviderId === PaymentProviderId.PLACE_TO_PAY_ID,
  );
  useCheckoutHeader();
  useEndWithCustomer();
  // The store's details and the pay button lie outside the scroll view and stay in sight while the
  // sections move. The button is disabled during a payment too, so a second tap doesn't start
  // another. Totals are left out until there is a summary.
  return (
    <View style={styles.page}>
      <CheckoutStoreInfo />
      <ScrollView
        style={styles.sections}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        {isDelivery && <ShippingAddress isPhoneValid={checkout.isPhoneValid} />}
        <BillingInfo
          invoiceSettings={checkout.invoiceSettings}
          isAnonymous={!isRegistered}
          billingFormMethods={checkout.billingFormMethods}
        />
        <PaymentMethods
          total={total}
          cashPaymentFormMethods={checkout.cashPaymentFormMethods}
          cardPaymentFormMethods={checkout.cardPaymentFormMethods}
          cvvFormMethods={checkout.cvvFormMethods}
          pseFormMethods={checkout.pseFormMethods}
        />
        <Tips
          tipFormMethods={checkout.tipFormMethods}
          isCard={methodId > 0 ? methodId === PaymentMethodId.CARD_ID : undefined}
        />
        {dunaConsent.isAsked && (
          <TermsAndConditions
            isAccepted={dunaConsent.isTicked}
            toggleDunaTerms={dunaConsent.toggleDunaTerms}
          />
        )}
        {isPaidOnPage && (
          <TermsCheck termsAccepted={checkout.termsAccepted} toggleTerms={checkout.toggleTerms} />
        )}
        {summary && <SummaryTotals summaryTotalsDetail={summary} customStyle={styles.totals} />}
        {isPaidOnPage && <FrequentQuestions />}
      </ScrollView>
      <SafeAreaView edges={['bottom']} style={styles.footer}>
        <LongButton
          leftText={t('common.payNow')}
          rightText={currencyFormatUtility({ number: total })}
          onPress={checkout.payHandler}
          disabled={!checkout.canPay || isPaying}
          isLoading={isPaying}
        />
      </SafeAreaView>
    </View>
  );
}

/**
 * The template must not scroll: Checkout has its own scroll view, and a page scrolling around it
 * would carry the pay button away.
 */
export const CheckoutScreen = () => (
  <ScreenTemplate scrollable={false}>
    <Checkout />
  </ScreenTemplate>
);

/**
 * The sections take whatever height the store's details and the footer leave, which holds the
 * footer at the bottom even when there is little to show.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sections: { flex: 1, backgroundColor: $palette.gray1 },
  content: { gap: $space.l, padding: $space.l, paddingBottom: $space.xl },
  link: { ...$type.smallLabel, alignSelf: 'center', color: $palette.textBlack },
  totals: { borderTopWidth: 0, borderRadius: $radius.medium, ...$shadow.card },
  footer: {
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
    backgroundColor: $palette.white,
    ...$shadow.sheet,
  },
});
