/*
 * Ties each route to a component, and keeps all but the home screen out of what the start has to
 * load. `HomeScreen` is imported directly; the others are wrappers from `later.tsx` that share one
 * read, so whichever asks first brings the file for all of them. The shared pieces work the same
 * way, each deciding when it is mounted and so when it may start that read. Importing another
 * feature directly here would add it to the start.
 */
import { createElement } from 'react';

import { LoginModalProvider } from '@/features/account/signInSheet/LoginModalProvider';
import { HomeScreen } from '@/features/catalogue/home/HomeScreen';
import { type Screens, type SharedPieces } from '@/navigation/routes';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { hasAccount, useAuthStore } from '@/stores/useAuthStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { later, laterPiece } from './later';

/** Which screen stands behind each route; `laterParts.ts` has all but the first. */
export const screens: Screens = {
  Home: HomeScreen,
  CategoriesHome: later('CategoriesHome'),
  ProductsHome: later('ProductsHome'),
  ProductsSearch: later('ProductsSearch', 'everything'),
  NewAddressSearch: later('NewAddressSearch'),
  AddressList: later('AddressList'),
  NewAddress: later('NewAddress'),
  ChangeCatalogueAndAddress: later('ChangeCatalogueAndAddress'),
  ChooseLocationMap: later('ChooseLocationMap'),
  ChooseStoreMap: later('ChooseStoreMap'),
  PickupStore: later('PickupStore'),
  StoresList: later('StoresList'),
  ProductDetail: later('ProductDetail'),
  CouponsCategoryList: later('CouponsCategoryList', 'everything'),
  CouponBenefitList: later('CouponBenefitList'),
  Coupons: later('Coupons'),
  CouponDetails: later('CouponDetails'),
  LoginTypeVerification: later('LoginTypeVerification'),
  LoginRegistration: later('LoginRegistration'),
  MagicLoginRegistration: later('MagicLoginRegistration'),
  CheckEmailVerification: later('CheckEmailVerification'),
  LoginConfirmation: later('LoginConfirmation', 'everything'),
  RecoverPassword: later('RecoverPassword'),
  SecondStep: later('SecondStep', 'everything'),
  VerifyPhone: later('VerifyPhone'),
  UpdatePhone: later('UpdatePhone'),
  ShoppingCart: later('ShoppingCart'),
  SendingOrder: later('SendingOrder', 'everything'),
  AdditionalUserInfo: later('AdditionalUserInfo'),
  Checkout: later('Checkout'),
  CardList: later('CardList'),
  NewCard: later('NewCard'),
  PlaceToPay: later('PlaceToPay', 'everything'),
  PseWebView: later('PseWebView', 'everything'),
  Transbank: later('Transbank', 'everything'),
  Profile: later('Profile', 'everything'),
  EditProfile: later('EditProfile'),
  DeleteAccount: later('DeleteAccount'),
  PrivacySettings: later('PrivacySettings'),
  LegalTerms: later('LegalTerms'),
  DocumentWebView: later('DocumentWebView'),
  BillingInfo: later('BillingInfo'),
  BillingInfoForm: later('BillingInfoForm'),
  BillingInfoList: later('BillingInfoList'),
  BillingForCompanies: later('BillingForCompanies'),
  OrderDetail: later('OrderDetail'),
  OrdersHistory: later('OrdersHistory'),
  OrderNotifications: later('OrderNotifications'),
};

/**
 * Made once, outside any component: each call of `laterPiece` gives a new component type, and one
 * made during a render would be mounted anew every time, losing its state.
 */
const LoginBottomSheet = laterPiece('LoginBottomSheet');
/**
 * An urgent piece starts the read when it is mounted, not when it is made here.
 */
const TermsAndConditionsModal = laterPiece('TermsAndConditionsModal');
// Home doesn't wait for it: it comes when the other pieces have been read.
const OrderRatingOffer = laterPiece('OrderRatingOffer', false);

/** What features add around and above all screens. */
export const sharedPieces: SharedPieces = {
  // The provider belongs to the start, but its sheet doesn't. It gets the sheet as a prop, so it
  // needs no import that would load it early.
  LoginModalProvider: ({ children }) => createElement(LoginModalProvider, { LoginBottomSheet }, children),
  MoveShoppingCartModal: laterPiece('MoveShoppingCartModal'),
  // Read when it is first wanted: no start waits for it.
  TermsAndConditionsModal: () =>
    useGlobalStore((state) => state.showTermsAndConditionModal) && createElement(TermsAndConditionsModal),
  // Both hooks run before the `&&`, so their order is the same at every render. The offer is
  // mounted only for a customer with an account, and only while the flag is on.
  OrderRatingOffer: () => {
    const isRegistered = useAuthStore(hasAccount);
    // Undefined as long as there are no parameters or no such flag, and then nothing is drawn.
    const isOffered = useAppParametersStore((state) => state.appParameters?.featureFlags?.withRatingOrder);
    return isRegistered && isOffered && createElement(OrderRatingOffer);
  },
};
