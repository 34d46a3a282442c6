import {
  type Address,
  type BaseProduct,
  type BillingData,
  type Category,
  type CategoryWithProducts,
  type Coupon,
  type Phone,
  type SelectedLocation,
  type Store,
  type SuggestionSource,
} from '@crunvo/records';
import { type NavigatorScreenParams } from '@react-navigation/native';
import { type ComponentType, type PropsWithChildren } from 'react';

import { type OrderInfoRow } from '@/stores/useCheckoutStore';

/** Where a customer was when they set out to choose a place; it decides where they end up. */
export type ComingFrom = 'Home' | 'CategoriesHome' | 'ProductsHome' | 'ShoppingCart' | 'Checkout' | 'Profile';

/** What the screens of an address in the making hand on to each other. */
interface AddressFlow {
  comingFrom?: ComingFrom;
  /** A new address, or a change of `address`. */
  method?: 'POST' | 'PUT';
  address?: Address;
  /** Saving closes every screen of the flow... */
  shouldPopOut?: boolean;
  /** ...or only the last one. */
  shouldGoBack?: boolean;
  /** The saved address becomes the one that is delivered to. */
  canSetLocationAndShipping?: boolean;
}

interface CustomerName {
  phone?: Phone;
  name?: string;
  lastname?: string;
}

type ShownOfStore = 'storeName' | 'distance' | 'address' | 'isOpen' | 'services' | 'schedules' | 'timezone';

type ProductsHomeParams =
  | {
      category?: CategoryWithProducts;
      index?: number;
      /** The restaurant whose category it is. Another one has products of its own. */
      storeId?: number;
    }
  | undefined;
type CouponDetailsParams =
  { couponId?: number; title?: string; source?: string; category?: string } | undefined;
type CouponListParams = {
  title?: string;
  couponCategoryId?: number;
  coupons?: Coupon[];
  couponCatalogue?: 'delivery' | 'express';
};

export type HomeRoutes = {
  Home: undefined;
  CategoriesHome: { index?: number } | undefined;
  ProductsHome: ProductsHomeParams;
};
export type CouponsRoutes = {
  CouponsCategoryList: { couponId?: number } | undefined;
  CouponDetails: CouponDetailsParams;
};
export type ShoppingCartRoutes = {
  ShoppingCart: { couponCode?: string; channelId?: string } | undefined;
};
export type ProfileRoutes = { Profile: undefined };

export type TabRoutes = {
  HomeNavigator: NavigatorScreenParams<HomeRoutes> | undefined;
  CouponsNavigator: NavigatorScreenParams<CouponsRoutes> | undefined;
  ShoppingCartNavigator: NavigatorScreenParams<ShoppingCartRoutes> | undefined;
  ProfileNavigator: NavigatorScreenParams<ProfileRoutes> | undefined;
};

/** A page on which the customer pays. */
interface ProviderVisit {
  url: string;
  /** Told once when the page is gone: whether the provider itself has sent the customer back. */
  onLeave: (hasReturned: boolean) => void;
}

export type RootRoutes = {
  TabNavigator: NavigatorScreenParams<TabRoutes> | undefined;

  LoginTypeVerification: undefined;
  SecondStep: undefined;
  LoginRegistration: { email?: string } | undefined;
  MagicLoginRegistration: { method?: 'signUp'; email?: string } | undefined;
  LoginConfirmation: { emailLink: string };
  VerifyPhone: CustomerName & { requestOtpCode?: boolean };
  UpdatePhone: CustomerName;
  CheckEmailVerification: { email: string };
  RecoverPassword: { email?: string } | undefined;

  ChangeCatalogueAndAddress: { comingFrom?: ComingFrom } | undefined;
  ProductsHome: ProductsHomeParams;
  ProductsSearch: undefined;
  ProductDetail: {
    productId?: string;
    /** Its title until it has been read. */
    name?: string;
    category?: Category;
    upSellProducts?: BaseProduct[];
    suggestionSource?: SuggestionSource;
    /** The line of the cart that is edited; see `useProductsStore`. */
    editedHash?: string;
    /** The product is the award of this benefit. */
    benefitId?: string;
    isFromPromotion?: boolean;
    isFromDeepLink?: boolean;
    goToCategoriesHome?: boolean;
  };

  StoresList: undefined;
  ChooseStoreMap: undefined;
  PickupStore: Partial<Pick<Store, ShownOfStore>> & { store?: Store; selectedCatalogueId?: string };
  AddressList: { comingFrom?: ComingFrom } | undefined;
  /** The text that the customer searched for is shown while the map rests on its point. */
  ChooseLocationMap:
    (AddressFlow & { latitude?: number; longitude?: number; googlePlace?: string }) | undefined;
  NewAddressSearch: AddressFlow | undefined;
  NewAddress: (AddressFlow & { location?: SelectedLocation; showOmit?: boolean }) | undefined;

  Profile: undefined;
  EditProfile: undefined;
  DeleteAccount: undefined;
  PrivacySettings: undefined;
  LegalTerms: undefined;
  DocumentWebView: { url?: string; headerTitle?: string; onUnmount?: () => void };
  BillingInfo: { comingFrom?: ComingFrom } | undefined;
  BillingInfoForm: { billingData?: BillingData } | undefined;
  BillingInfoList: undefined;
  BillingForCompanies: undefined;

  AdditionalUserInfo: { onSucceed?: () => void } | undefined;
  Checkout: undefined;
  SendingOrder: { orderInfoItems?: OrderInfoRow[]; redirected?: boolean } | undefined;
  CardList: { paymentProviderId?: number } | undefined;
  NewCard: undefined;
  PlaceToPay: ProviderVisit;
  PseWebView: ProviderVisit;
  Transbank: undefined;

  Coupons: CouponListParams;
  CouponBenefitList: CouponListParams;
  CouponDetails: CouponDetailsParams;

  OrdersHistory: undefined;
  OrderNotifications: undefined;
  OrderDetail: { orderId: number; executedGoBack?: boolean; fromCheckout?: boolean };

  ServerError: undefined;
};

/**
 * Every route by its name. `navigate` takes any of them from anywhere: a screen that lives in a tab opens
 * there, a screen that is open already is returned to. Of the three names that exist in the root stack and
 * in a tab, the one nearest to the customer is taken; name the tab to be sure of it:
 * `navigate('HomeNavigator', { screen: 'ProductsHome', params })`.
 */
export type Routes = RootRoutes & TabRoutes & HomeRoutes & CouponsRoutes & ShoppingCartRoutes & ProfileRoutes;

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the library reads this very name
    interface RootParamList extends Routes {}
  }
}

/** Routes that need a screen from the features; the others are made here. */
export type ScreenName = Exclude<keyof Routes, 'TabNavigator' | keyof TabRoutes | 'ServerError'>;

export type Screens = Record<ScreenName, ComponentType>;

export interface MoveShoppingCartModalProps {
  visible: boolean;
  onPressAdditionalActionOnKeepCart: () => void;
  onPressAdditionalActionOnNewCart: () => void;
}

/** What the features add around and above all screens. */
export interface SharedPieces {
  /** Holds the sign-in sheet, so that any screen can open it. */
  LoginModalProvider: ComponentType<PropsWithChildren>;
  MoveShoppingCartModal: ComponentType<MoveShoppingCartModalProps>;
  TermsAndConditionsModal: ComponentType;
  /** Asks on the home screen how the last order was. */
  OrderRatingOffer: ComponentType;
}
