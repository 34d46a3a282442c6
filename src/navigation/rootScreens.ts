import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { createElement } from 'react';
import { Platform } from 'react-native';

import { HeaderFrame } from '@/components/global/HeaderScreen/HeaderFrame';
import { t } from '@/i18n';

import { type RootRoutes } from './routes';

/** The screen draws its own header through the stack's `header` option; until then its place is empty. */
export const withHeader: NativeStackNavigationOptions = {
  headerShown: true,
  header: () => createElement(HeaderFrame),
};
const withoutHeader: NativeStackNavigationOptions = {};
/**
 * An iPhone shows modal screens in front of the whole app, messages and error dialogs included, and loses what was
 * typed in them when their header changes. There these screens only come up as modal ones do.
 */
const modal: NativeStackNavigationOptions =
  Platform.OS === 'ios' ? { animation: 'slide_from_bottom' } : { presentation: 'modal' };
const modalWithHeader: NativeStackNavigationOptions = {
  headerShown: true,
  header: () => createElement(HeaderFrame, { isModal: true }),
  ...modal,
};

/** How each screen in front of the tabs is shown. */
export const rootScreens: Record<
  Exclude<keyof RootRoutes, 'TabNavigator' | 'ServerError'>,
  NativeStackNavigationOptions
> = {
  LoginTypeVerification: withHeader,
  SecondStep: withoutHeader,
  LoginRegistration: withHeader,
  MagicLoginRegistration: withHeader,
  LoginConfirmation: withoutHeader,
  VerifyPhone: withHeader,
  UpdatePhone: withHeader,
  CheckEmailVerification: withHeader,
  // Leaving has to go through the screen's own controls: they apply what was chosen.
  ChangeCatalogueAndAddress: { ...withHeader, gestureEnabled: false },
  ProductsHome: withHeader,
  ProductsSearch: withoutHeader,
  StoresList: withHeader,
  ChooseStoreMap: withHeader,
  AddressList: withHeader,
  Profile: { headerShown: true, title: t('tabBar.profile') },
  BillingInfoForm: withHeader,
  EditProfile: withHeader,
  ChooseLocationMap: withHeader,
  AdditionalUserInfo: withHeader,
  Checkout: withHeader,
  CardList: withHeader,
  NewCard: withHeader,
  DeleteAccount: withHeader,
  BillingInfoList: withHeader,
  SendingOrder: withoutHeader,
  Coupons: withHeader,
  CouponBenefitList: withHeader,
  OrdersHistory: withoutHeader,
  BillingInfo: withHeader,
  OrderNotifications: withoutHeader,
  PrivacySettings: withHeader,
  DocumentWebView: withHeader,
  RecoverPassword: withHeader,
  NewAddressSearch: withHeader,
  PlaceToPay: withHeader,
  PseWebView: withHeader,
  LegalTerms: withHeader,
  BillingForCompanies: withHeader,
  Transbank: withoutHeader,
  ProductDetail: withHeader,
  NewAddress: modalWithHeader,
  OrderDetail: modalWithHeader,
  CouponDetails: modal,
  PickupStore: modalWithHeader,
};
