/*
 * Shows one order with its status, details, products and totals, and keeps the header in step with
 * it. useOrder supplies the order and its state, and the other hooks feed on that: one fills the
 * header, one clears what checkout left, one works out the arrival. The screen at the end takes
 * the order id from the route and gives each order a page of its own. Loading, failure and the
 * loaded page are told apart by isLoading and order together.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { useBackButton } from '@/components/global/useBackButton';
import { ECUADOR } from '@/config/countries';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { getOrderLines } from '@/utils/orders';
import { callSupport } from '@/utils/support';

import { SummaryTotals } from '../../cart/totals/SummaryTotals';
import { OrderDetailHeader } from './OrderDetailHeader';
import { OrderDetailPlaceHolder } from './OrderDetailPlaceHolder';
import { OrderDetailsInfo } from './OrderDetailsInfo';
import { OrderSummary } from './OrderSummary';
import { PickUpInstructionsModal } from './PickUpInstructionsModal';
import { SocialNetwork } from './SocialNetwork';
import { firstOrderName } from './status/RenameOrder';
import { StatusSection } from './status/StatusSection';
import { getOrderTotals } from './totals';
import { useArrival } from './useArrival';
import { type OrderOnItsWay, useOrder } from './useOrder';

/** The way back to where the customer came from. */
function useClose(): () => void {
  const navigation = useNavigation();
  const { executedGoBack } = useRouteParams('OrderDetail');
  // Without executedGoBack there may be no fitting screen below, as after checkout, so the profile
  // is opened by name.
  const close = () =>
    executedGoBack ? navigation.goBack() : navigation.navigate('ProfileNavigator', { screen: 'Profile' });
  // The system's back button does the same as the header's. The focus goes along, so that a page
  // covered by another can leave the button to that one.
  useBackButton(useIsFocused(), close);
  return close;
}

function useHeader({ order, isLoading, isDelivery }: OrderOnItsWay): void {
  const navigation = useNavigation();
  const close = useClose();
  // Until the order is there, isDelivery says nothing certain, so both texts stay empty instead of
  // showing the wrong introduction for a moment.
  const isKnown = !isLoading && !!order;
  // The street for a delivery, or else the name of the cart's first restaurant; undefined when any
  // part of the way there is missing.
  const place = isDelivery ? order?.shippingAddress?.mainStreet : order?.shoppingCart?.stores?.[0]?.storeName;
  // A layout effect, so the header changes before the screen is painted and an outdated one
  // doesn't flash.
  useLayoutEffect(() => {
    const introduction = t(isDelivery ? 'orderDetails.deliveryIn' : 'orderDetails.pickUp');
    navigation.setOptions({
      header: () => (
        <OrderDetailHeader
          onClose={close}
          isDelivery={isDelivery}
          firstText={isKnown ? introduction : ''}
          secondText={isKnown ? place : ''}
        />
      ),
    });
  }, [navigation, close, isDelivery, isKnown, place]);
}

/** What checkout leaves behind when it has led to an order. */
function useCheckoutEnd(): void {
  const { fromCheckout } = useRouteParams('OrderDetail');
  const step = useCheckoutStore((state) => state.step);
  useEffect(() => {
    // Read with getState, not subscribed to: what counts is whether the customer is anonymous when
    // the page opens from checkout. A later change of account doesn't reset the payments.
    if (fromCheckout && useAuthStore.getState().isAnonymous) usePaymentsStore.getState().reset();
  }, [fromCheckout]);
  useEffect(() => {
    // Clearing the step runs this effect once more, which then finds undefined and stops. Left at
    // RESOLVED, the finished checkout would still be in the shared state for the next one.
    if (step === 'RESOLVED') useCheckoutStore.getState().setStep(undefined);
  }, [step]);
}

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <MessagePage
    picture={<Picture name="mascotSad" />}
    title={t('errors.commonError').toUpperCase()}
    actions={[{ look: 'main', text: t('common.tryAgain'), onPress: onRetry }]}
  />
);

/**
 * Reads the phone number only when pressed, so the page doesn't redraw when the parameters change.
 */
const HelpButton = () => (
  <Button
    viewStyle={styles.help}
    textStyle={styles.helpText}
    iconLeft={<Icon name="headset" />}
    onPress={() => callSupport(useAppParametersStore.getState().appParameters?.contactPhone)}
  >
    {t('orderDetails.needHelp')}
  </Button>
);

/** One order, from the restaurant's yes to the customer's door or hands. */
export function OrderDetail({ orderId }: { orderId: number }) {
  // The inset pads the content, not the frame, so the page scrolls under the bottom edge while the
  // help button can still be brought clear of it.
  const { bottom } = useSafeAreaInsets();
  const isAnonymous = useAuthStore((state) => state.isAnonymous);
  // Ecuador stands in while no country is selected, as the totals need a country code.
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code ?? ECUADOR.code);
  const view = useOrder(orderId);
  const { order, step, isLoading, isDelivery, isPickup, isPaymentRefused, visit } = view;
  // Both belong to the order: they stay while the page is read anew.
  const arrival = useArrival(orderId, order);
  const [name, setName] = useState(firstOrderName);
  // Holds the visit whose pick-up instructions were closed. After closing in visit 1 the modal
  // stays away while visit is 1, and shows again once it is 2.
  const [instructedVisit, setInstructedVisit] = useState<number>();
  useHeader(view);
  useCheckoutEnd();

  // Stays below the hooks: React needs the same hooks in the same order at every render, and a
  // return above one of them would break that. A missing order is a failure only when loading has
  // ended.
  if (!isLoading && !order) return <Failure onRetry={view.readAgain} />;
  const lines = getOrderLines(order);
  // An order with an unknown step still counts as one to collect. While loading, isDelivery can't
  // be relied on yet, so the modal also waits for isLoading to end.
  const isToBeCollected = !isDelivery && !isPaymentRefused && step?.category !== 'DONE';
  return (
    <>
      <ScrollView
        style={styles.page}
        contentContainerStyle={{ paddingBottom: bottom + $space.xl }}
        refreshControl={<RefreshControl refreshing={view.isRefreshing} onRefresh={view.readAgain} />}
      >
        {isAnonymous && <SocialNetwork />}
        {isLoading ? (
          <OrderDetailPlaceHolder />
        ) : (
          <>
            <StatusSection view={view} arrival={arrival} name={name} onRename={setName} />
            <OrderDetailsInfo orderData={order} injectionTime={view.injectionTime} />
            {lines.length > 0 && <OrderSummary products={lines} />}
            <SummaryTotals summaryTotalsDetail={getOrderTotals(order, isPickup, countryCode)} />
            <View style={styles.footer}>
              <HelpButton />
            </View>
          </>
        )}
      </ScrollView>
      <PickUpInstructionsModal
        orderDetails={order}
        show={!isLoading && isToBeCollected && instructedVisit !== visit}
        onClose={() => setInstructedVisit(visit)}
      />
    </>
  );
}

/**
 * The key makes React build a new page when the route changes to another order. Without it, going
 * from order 5 to order 6 would carry over the name and the closed instructions. Scrolling is off
 * in the template because the page has its own ScrollView with pull to refresh.
 */
export function OrderDetailScreen() {
  const { orderId } = useRouteParams('OrderDetail');
  return (
    <ScreenTemplate scrollable={false}>
      {/* Of another order, nothing stays. */}
      <OrderDetail key={orderId} orderId={orderId} />
    </ScreenTemplate>
  );
}

/**
 * The page takes all the height the template gives, so the placeholder stands on the same white
 * ground as the loaded order.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: $palette.white },
  footer: { paddingHorizontal: $space.edge },
  help: {
    minHeight: 54,
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  helpText: { color: $palette.textBlack },
});
