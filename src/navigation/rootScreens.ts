import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { createElement } from 'react';
import { Platform } from 'react-native';

import { t } from '@/i18n';

import { type ScreenOptions, withHeader } from './headers';
import { MenuHeader } from './MenuHeader';
import { type RootRoutes } from './routes';

const withoutHeader: NativeStackNavigationOptions = {};
/**
 * An iPhone shows modal screens in front of the whole app, messages and error dialogs included, and loses what was
 * typed in them when their header changes. There these screens only come up as modal ones do.
 */
const modal: NativeStackNavigationOptions =
  Platform.OS === 'ios' ? { animation: 'slide_from_bottom' } : { presentation: 'modal' };

/** What shows a coupon, in its tab as in front of it. */
export const couponHeader = (options?: NativeStackNavigationOptions) =>
  withHeader<'CouponDetails'>(
    ({ title }) => title ?? t('coupons.couponDetails'),
    { styleMode: 'gray' },
    options,
  );
export const menuHeader: NativeStackNavigationOptions = {
  headerShown: true,
  header: (screen) => createElement(MenuHeader, screen),
};

/** How each screen in front of the tabs is shown. */
export const rootScreens: Record<Exclude<keyof RootRoutes, 'TabNavigator' | 'ServerError'>, ScreenOptions> = {
  LoginTypeVerification: withHeader(),
  SecondStep: withoutHeader,
  LoginRegistration: withHeader(),
  MagicLoginRegistration: withHeader(),
  LoginConfirmation: withoutHeader,
  VerifyPhone: withHeader('verifyPhone.title', { isClosing: true }),
  UpdatePhone: withHeader('updatePhone.title'),
  CheckEmailVerification: withHeader(),
  // Leaving has to go through the screen's own controls: they apply what was chosen.
  ChangeCatalogueAndAddress: withHeader('common.address', { isClosing: true }, { gestureEnabled: false }),
  ProductsHome: menuHeader,
  ProductsSearch: withoutHeader,
  StoresList: withHeader('stores.chooseNearbyStore'),
  ChooseStoreMap: withHeader('stores.chooseRestaurant'),
  AddressList: withHeader('profile.shippingAddressTitle'),
  Profile: { headerShown: true, title: t('tabBar.profile') },
  BillingInfoForm: withHeader<'BillingInfoForm'>(
    ({ billingData }) => t(billingData ? 'billingInfo.updateBillingData' : 'billingInfo.newBillingData'),
    { isClosing: true },
  ),
  EditProfile: withHeader('profile.editUser'),
  ChooseLocationMap: withHeader('chooseLocationMap.title'),
  AdditionalUserInfo: withHeader(),
  Checkout: withHeader(),
  CardList: withHeader('cards.title'),
  NewCard: withHeader('cards.addTitle'),
  DeleteAccount: withHeader('profile.delete.action'),
  BillingInfoList: withHeader('profile.billingInfo'),
  SendingOrder: withoutHeader,
  Coupons: withHeader<'Coupons'>(({ title }) => title, { styleMode: 'dark' }),
  CouponBenefitList: withHeader<'CouponBenefitList'>(({ title }) => title),
  OrdersHistory: withHeader('profile.orders'),
  BillingInfo: withHeader('profile.billingDataTitle'),
  OrderNotifications: withHeader('orderNotifications.title'),
  PrivacySettings: withHeader('profile.privacySettings'),
  DocumentWebView: withHeader<'DocumentWebView'>(({ headerTitle }) => headerTitle),
  RecoverPassword: withHeader('recoverPassword.title'),
  NewAddressSearch: withHeader('shippingAddress.newAddress'),
  PlaceToPay: withHeader<'PlaceToPay'>(() => 'PlaceToPay'),
  PseWebView: withHeader(),
  LegalTerms: withHeader('profile.support'),
  BillingForCompanies: withHeader('profile.billingInfoForCompanies'),
  Transbank: withoutHeader,
  ProductDetail: withHeader<'ProductDetail'>(({ name }) => name),
  NewAddress: withHeader<'NewAddress'>(
    ({ method }) => t(method === 'PUT' ? 'profile.editAddress' : 'profile.newAddress'),
    { isModal: true, isClosing: true },
    modal,
  ),
  OrderDetail: withHeader(undefined, { isModal: true, isClosing: true }, modal),
  CouponDetails: couponHeader(modal),
  PickupStore: withHeader<'PickupStore'>(({ storeName }) => storeName, { isModal: true }, modal),
};
