/*
 * Draws the cart in one of two forms, depending on whether the stored cart has any products. Both
 * forms scroll and share the place header and the coupons bar. The filled form adds the product
 * lines, the extras, the totals and a pay bar pinned beneath the scrolling part. Data comes from
 * the stores through narrow selectors, and the sums are worked out anew on each render from the
 * cart passed down. The ref to the coupons bar is created at the top, so a coupon link can open
 * the wallet in either form.
 */
import { type Cart } from '@crunvo/records';
import { type Ref, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LongButton } from '@/components/global/LongButton';
import { DELIVERY } from '@/config/services';
import { ClosedStore } from '@/features/catalogue/menuBanners/ClosedStore';
import { type CouponsBarHandle, ShoppingCartCoupons } from '@/features/coupons/cart/ShoppingCartCoupons';
import { useCouponLink } from '@/features/coupons/cart/useCouponLink';
import { t } from '@/i18n';
import { getShoppingCartProducts, getShoppingCartTotal } from '@/platform/cartEngine';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { getLocationText } from '@/utils/location';
import { currencyFormatUtility } from '@/utils/money';

import { AppliedBenefits } from './AppliedBenefits';
import { EmptyShoppingCart } from './EmptyShoppingCart';
import { ExtraProductsToAdd } from './ExtraProductsToAdd';
import { HeaderShoppingCart } from './HeaderShoppingCart';
import { ShoppingCartProductsList } from './lines/ShoppingCartProductsList';
import { getCartSummary } from './totals/cartSummary';
import { SummaryTotals } from './totals/SummaryTotals';
import { useCartVisit } from './useCartVisit';
import { useGoToPay } from './useGoToPay';
import { Utensils } from './Utensils';

/** While somebody types a code, a button takes the first tap, and the field doesn't lie under the keyboard. */
const forTyping = { keyboardShouldPersistTaps: 'handled', automaticallyAdjustKeyboardInsets: true } as const;

/**
 * The selector returns a boolean, so a component using it renders again when the answer flips, not
 * at every change in the catalogues store.
 */
const useIsDelivery = () =>
  useCataloguesStore(({ selectedCatalogueId }) => selectedCatalogueId === DELIVERY.catalogueId);

/** Where and when, whether or not there is anything in the cart. */
function OrderPlace() {
  const isDelivery = useIsDelivery();
  const location = useGeoStore((state) => state.selectedLocation);
  const storeName = useStoresStore((state) => state.selectedStore?.storeName);
  const schedule = useCheckoutStore((state) => state.selectedSchedule);
  // For delivery the customer's own location is shown, otherwise the name of the chosen
  // restaurant. An empty text counts as missing too, because of `||`, and gives way to the prompt
  // to choose one.
  const address = isDelivery
    ? (location && getLocationText(location)) || t('common.chooseAddress')
    : storeName || t('common.chooseStore');
  // A delivery never passes `forNow` as true, even if the selected schedule says so.
  return <HeaderShoppingCart address={address} forNow={!isDelivery && schedule.forNow} />;
}

/**
 * Expects a cart with at least one product; ShoppingCart checks that before rendering it.
 */
function FilledShoppingCart({ cart, coupons }: { cart: Cart; coupons: Ref<CouponsBarHandle> }) {
  const isDelivery = useIsDelivery();
  const hasUtensils = useAppParametersStore((state) => state.appParameters?.enableUtensilsQuestion);
  const isLoading = useShoppingCartStore((state) => state.isLoading);
  const isOpen = useStoresStore((state) => state.selectedStore?.isOpen);
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code);
  const paymentMethodId = usePaymentsStore((state) => state.selectedPaymentMethodId);
  // This total decides whether paying is possible and goes to the product lines. The amount on the
  // button is `summary.total`, which also takes account of delivery, country and payment method,
  // so the two need not be equal.
  const { total } = getShoppingCartTotal(cart);
  const summary = getCartSummary(cart, isDelivery, countryCode, paymentMethodId);
  const { goToPayButtonHandler } = useGoToPay();
  // Oldest line first, by `createdAt`: lines created at 5, 9 and 7 are listed as 5, 7, 9.
  const lines = getShoppingCartProducts(cart).sort((one, other) =>
    one.createdAt < other.createdAt ? -1 : 1,
  );
  // The bar stands outside the ScrollView, so it stays in view however long the cart is. Its
  // button is disabled at a total of zero or less, while the cart is loading, and when the
  // restaurant is closed or none is selected, since `isOpen` is then undefined.
  return (
    <>
      <ScrollView {...forTyping} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <OrderPlace />
        <ClosedStore />
        <ShoppingCartCoupons ref={coupons} />
        <AppliedBenefits cart={cart} />
        <ShoppingCartProductsList cartProducts={lines} totalPrice={total} />
        <ExtraProductsToAdd />
        {hasUtensils && <Utensils />}
        <SummaryTotals summaryTotalsDetail={summary} />
      </ScrollView>
      <View style={styles.bar}>
        <LongButton
          leftText={t('common.goToPay')}
          rightText={currencyFormatUtility({ number: summary.total })}
          disabled={total <= 0 || isLoading || !isOpen}
          isLoading={isLoading}
          onPress={goToPayButtonHandler}
        />
      </View>
    </>
  );
}

/** What the customer is about to order, with all that can still be changed about it. */
export function ShoppingCart() {
  const cart = useShoppingCartStore((state) => state.shoppingCart);
  const coupons = useRef<CouponsBarHandle>(null);
  // Called above the choice between the two forms, so the hook lives on when the first product
  // arrives or the last one goes.
  useCartVisit();
  // The ref is read when the callback runs, not when it is made, so it reaches whichever coupons
  // bar is mounted by then. With none mounted, the call does nothing.
  useCouponLink(() => coupons.current?.openWallet());
  return (
    <View style={styles.screen}>
      {cart && getShoppingCartProducts(cart).length > 0 ? (
        <FilledShoppingCart cart={cart} coupons={coupons} />
      ) : (
        <ScrollView {...forTyping} contentContainerStyle={styles.emptyContent} alwaysBounceVertical={false}>
          <OrderPlace />
          <ShoppingCartCoupons ref={coupons} />
          <EmptyShoppingCart />
        </ScrollView>
      )}
    </View>
  );
}

/**
 * `flexGrow` lets the empty cart's content fill the height of the screen and still scroll when it
 * is taller than that.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: $space.l },
  emptyContent: { flexGrow: 1 },
  bar: {
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
    borderTopWidth: 1,
    borderTopColor: $palette.gray2,
    backgroundColor: $palette.white,
  },
});
