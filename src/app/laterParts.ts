/*
 * Gathers the screens and overlays that the app can start without into one module, which
 * `later.tsx` reaches through a dynamic `import()`. One read brings all of them: it fills the
 * store behind `useFile`, and every wrapper made by `later` or `laterPiece` then finds its
 * component here by key. The wrappers take only types from this module in a static import, and
 * types vanish when the code is built. A plain import of a value from here, in code that the start
 * needs, would pull all these features into the start.
 */
import { type ComponentType } from 'react';

import { CheckEmailVerificationScreen } from '@/features/account/email/CheckEmailVerification';
import { LoginConfirmationScreen } from '@/features/account/email/LoginConfirmation';
import { LoginRegistration } from '@/features/account/email/LoginRegistration';
import { LoginTypeVerificationScreen } from '@/features/account/email/LoginTypeVerification';
import { MagicLoginRegistrationScreen } from '@/features/account/email/MagicLoginRegistration';
import { RecoverPasswordScreen } from '@/features/account/email/RecoverPassword';
import { UpdatePhoneScreen } from '@/features/account/phone/UpdatePhone';
import { VerifyPhoneScreen } from '@/features/account/phone/VerifyPhone';
import { SecondStepScreen } from '@/features/account/secondStep/SecondStep';
import { LoginBottomSheet } from '@/features/account/signInSheet/LoginBottomSheet';
import { TermsAndConditionsModal } from '@/features/account/terms/TermsAndConditionsModal';
import { MoveShoppingCartModal } from '@/features/cart/MoveShoppingCartModal';
import { ShoppingCartScreen } from '@/features/cart/ShoppingCartScreen';
import { CategoriesHomeScreen } from '@/features/catalogue/menu/CategoriesHomeScreen';
import { ProductsHomeScreen } from '@/features/catalogue/menu/ProductsHomeScreen';
import { ProductDetailScreen } from '@/features/catalogue/product/ProductDetailScreen';
import { ProductsSearchScreen } from '@/features/catalogue/search/ProductsSearchScreen';
import { CheckoutScreen } from '@/features/checkout/Checkout';
import { AdditionalUserInfoScreen } from '@/features/checkout/customer/AdditionalUserInfo';
import { SendingOrderScreen } from '@/features/checkout/sending/SendingOrderScreen';
import { CouponBenefitListScreen } from '@/features/coupons/benefits/CouponBenefitList';
import { CouponsCategoryListScreen } from '@/features/coupons/categories/CouponsCategoryList';
import { CouponDetailsScreen } from '@/features/coupons/detail/CouponDetails';
import { CouponsScreen } from '@/features/coupons/list/Coupons';
import { AddressListScreen } from '@/features/location/addresses/AddressList';
import { NewAddressSearchScreen } from '@/features/location/addresses/NewAddressSearch';
import { AddAddress } from '@/features/location/addressForm/NewAddress';
import { ChangeCatalogueAndAddressScreen } from '@/features/location/chooser/ChangeCatalogueAndAddressScreen';
import { ChooseLocationMapScreen } from '@/features/location/map/ChooseLocationMap';
import { StoresListScreen } from '@/features/location/sampleStores/StoresList';
import { PickupStoreScreen } from '@/features/location/storeDetail/PickupStore';
import { ChooseStoreMapScreen } from '@/features/location/storeMap/ChooseStoreMap';
import { OrderDetailScreen } from '@/features/orders/detail/OrderDetail';
import { OrdersHistoryScreen } from '@/features/orders/history/OrdersHistory';
import { OrderNotificationsScreen } from '@/features/orders/notifications/OrderNotifications';
import { OrderRatingOffer } from '@/features/orders/rating/OrderRatingOffer';
import { NewCardScreen } from '@/features/payments/cardForm/NewCard';
import { ForgetOneTimeCard } from '@/features/payments/ForgetOneTimeCard';
import { PlaceToPayScreen } from '@/features/payments/placeToPay/PlaceToPay';
import { PseWebViewScreen } from '@/features/payments/pse/PseWebView';
import { CardListScreen } from '@/features/payments/savedCards/CardList';
import { TransbankScreen } from '@/features/payments/transbank/Transbank';
import { BillingForCompaniesScreen } from '@/features/profile/billing/BillingForCompanies';
import { BillingInfoFormScreen } from '@/features/profile/billing/BillingInfoForm';
import { BillingInfoListScreen, BillingInfoScreen } from '@/features/profile/billing/BillingInfoSection';
import { DeleteAccountScreen } from '@/features/profile/deletion/DeleteAccount';
import { DocumentWebViewScreen } from '@/features/profile/documents/DocumentWebView';
import { LegalTermsScreen } from '@/features/profile/documents/LegalTerms';
import { EditProfileScreen } from '@/features/profile/edit/EditProfile';
import { ProfileScreen } from '@/features/profile/menu/Profile';
import { PrivacySettingsScreen } from '@/features/profile/privacy/PrivacySettings';
import { type ScreenName } from '@/navigation/routes';

export { LaterHosts } from './LaterHosts';
export { OpenSheets } from './OpenSheets';

/** Every screen but the first, named inside a function, so that a build reads it when it is first opened. */
export const laterScreens = {
  // A function here must give the same component at every call. `Screen` in `later.tsx` calls
  // `laterScreens[name]()` each time it renders, and React would take a component made inside the
  // function for a new type: it would unmount the screen and lose its state.
  CategoriesHome: () => CategoriesHomeScreen,
  ProductsHome: () => ProductsHomeScreen,
  ProductsSearch: () => ProductsSearchScreen,
  NewAddressSearch: () => NewAddressSearchScreen,
  AddressList: () => AddressListScreen,
  // Only the key has to be the name of a route. The component may be called something else, as
  // here: `later('NewAddress')` looks up `NewAddress` and draws `AddAddress`.
  NewAddress: () => AddAddress,
  ChangeCatalogueAndAddress: () => ChangeCatalogueAndAddressScreen,
  ChooseLocationMap: () => ChooseLocationMapScreen,
  ChooseStoreMap: () => ChooseStoreMapScreen,
  PickupStore: () => PickupStoreScreen,
  StoresList: () => StoresListScreen,
  ProductDetail: () => ProductDetailScreen,
  CouponsCategoryList: () => CouponsCategoryListScreen,
  CouponBenefitList: () => CouponBenefitListScreen,
  Coupons: () => CouponsScreen,
  CouponDetails: () => CouponDetailsScreen,
  LoginTypeVerification: () => LoginTypeVerificationScreen,
  LoginRegistration: () => LoginRegistration,
  MagicLoginRegistration: () => MagicLoginRegistrationScreen,
  CheckEmailVerification: () => CheckEmailVerificationScreen,
  LoginConfirmation: () => LoginConfirmationScreen,
  RecoverPassword: () => RecoverPasswordScreen,
  SecondStep: () => SecondStepScreen,
  VerifyPhone: () => VerifyPhoneScreen,
  UpdatePhone: () => UpdatePhoneScreen,
  ShoppingCart: () => ShoppingCartScreen,
  AdditionalUserInfo: () => AdditionalUserInfoScreen,
  Checkout: () => CheckoutScreen,
  Profile: () => ProfileScreen,
  EditProfile: () => EditProfileScreen,
  DeleteAccount: () => DeleteAccountScreen,
  PrivacySettings: () => PrivacySettingsScreen,
  LegalTerms: () => LegalTermsScreen,
  DocumentWebView: () => DocumentWebViewScreen,
  // This screen and `BillingInfoList` come from one module, `BillingInfoSection`, but stand behind
  // two routes, so a change there can touch both.
  BillingInfo: () => BillingInfoScreen,
  BillingInfoForm: () => BillingInfoFormScreen,
  BillingInfoList: () => BillingInfoListScreen,
  BillingForCompanies: () => BillingForCompaniesScreen,
  OrderDetail: () => OrderDetailScreen,
  SendingOrder: () => SendingOrderScreen,
  CardList: () => CardListScreen,
  NewCard: () => NewCardScreen,
  PlaceToPay: () => PlaceToPayScreen,
  PseWebView: () => PseWebViewScreen,
  Transbank: () => TransbankScreen,
  OrdersHistory: () => OrdersHistoryScreen,
  // `satisfies` checks that each key is a `ScreenName` and that each screen can do without props,
  // since `Screen` passes none. `Partial` allows `Home` to be absent. The object still keeps its
  // exact keys, which `later` takes as its list of names: `later('Home')` doesn't compile. A type
  // annotation in place of `satisfies` would widen the keys to all route names, and that check
  // would be gone.
  OrderNotifications: () => OrderNotificationsScreen,
} satisfies Partial<Record<ScreenName, () => ComponentType>>;

/** What belongs to no screen alone, and mostly lies over all of them. */
export const laterPieces = {
  // Unlike the screens, these may take props. `PropsOf` in `later.tsx` reads them off the
  // component that the function returns, and `Piece` hands them on, so a changed prop shows up as
  // a type error where the piece is used. The rule of the screens holds here too: the same
  // component at every call, or React mounts it anew at each render.
  ForgetOneTimeCard: () => ForgetOneTimeCard,
  LoginBottomSheet: () => LoginBottomSheet,
  MoveShoppingCartModal: () => MoveShoppingCartModal,
  TermsAndConditionsModal: () => TermsAndConditionsModal,
  // Being listed here doesn't start a read. That depends on how `laterPiece` is called: with
  // `isUrgent` false, as `screens.ts` does for this one, the piece draws nothing until something
  // else has filled the store.
  OrderRatingOffer: () => OrderRatingOffer,
};
