import dayjs from 'dayjs';
import 'dayjs/locale/es';
import { LogBox } from 'react-native';

import '@/i18n';
import { type SegmentClient, useSetupAnalytics } from '@/analytics';
import { settings } from '@/config/settings';
import { useFirebaseNotifications } from '@/listeners/useFirebaseNotifications';
import { useListenAddresses } from '@/listeners/useListenAddresses';
import { useListenBillingData } from '@/listeners/useListenBillingData';
import { useListenCatalogue } from '@/listeners/useListenCatalogue';
import { useListenGeo } from '@/listeners/useListenGeo';
import { useListenStores } from '@/listeners/useListenStores';
import { type AccountScreens, useListenUser } from '@/listeners/useListenUser';
import { useListenVendor } from '@/listeners/useListenVendor';
import { useSetupAppParameters } from '@/listeners/useSetupAppParameters';
import { useSetupLiveOrders } from '@/listeners/useSetupLiveOrders';
import { useSetupShoppingCart } from '@/listeners/useSetupShoppingCart';
import { useDeepLinks } from '@/navigation/deepLinks/useDeepLinks';
import { useDynamicLinkListener } from '@/navigation/deepLinks/useDynamicLinkListener';
import { navigationRef } from '@/navigation/navigationRef';
import { startErrorReporter } from '@/platform/errorReporter';
import { readOpeningLink } from '@/platform/links';
import { configureGoogleSignIn } from '@/platform/socialSignIn';
import { initGoogleApiKey } from '@/utils/location';
import { getSanitizedLocaleUtility } from '@/utils/texts';

import { laterPiece, useReadAhead } from './later';

/*
 * The start of the app, in its order. Only splash screen and fonts come before: `firstScreen.ts` holds the one
 * until it has the others, and reads the rest of the app meanwhile.
 */

/** Runs before any screen exists. */
export function startServices(): void {
  LogBox.ignoreLogs(['Setting a timer']);
  configureGoogleSignIn({
    webClientId: settings.GOOGLE_WEB_CLIENT_ID,
    iosClientId: settings.GOOGLE_IOS_CLIENT_ID,
  });
  initGoogleApiKey();
  startErrorReporter();
  // A browser would keep it in the step before the first that opens, and Back would follow it again.
  void readOpeningLink();
  dayjs.locale(getSanitizedLocaleUtility());
}

const ForgetOneTimeCard = laterPiece('ForgetOneTimeCard', false);

interface SetUpProps {
  onSegmentClient: (client?: SegmentClient) => void;
}

/** Runs once the first picture is on the screen: every long-lived subscription, closed with the app. */
export function SetUp({ onSegmentClient }: SetUpProps) {
  useSetupTessal(onSegmentClient);
  useListeners(accountScreens);
  useDynamicLinkListener();
  useDeepLinks();
  useFirebaseNotifications();
  useSetupLiveOrders();
  useSetupAppParameters();
  useReadAhead();
  return <ForgetOneTimeCard />;
}

/** Connects the app with the commerce platform: the cart first, then the events. */
export function useSetupTessal(onSegmentClient?: (client?: SegmentClient) => void): void {
  useSetupShoppingCart();
  useSetupAnalytics(onSegmentClient);
}

/** Keeps the stores true to each other. When one change concerns several of them, they act in this order. */
export function useListeners(accountScreens: AccountScreens): void {
  useListenUser(accountScreens);
  useListenStores();
  useListenVendor();
  useListenAddresses();
  useListenGeo();
  useListenBillingData();
  useListenCatalogue();
}

const accountScreens: AccountScreens = {
  returnToStart: () => {
    if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name: 'TabNavigator' }] });
  },
  openProfileCompletion: () => {
    // Where it is open already, its customer may be reading a document over it.
    const isOpen = navigationRef.getRootState()?.routes.some(({ name }) => name === 'SecondStep');
    if (!isOpen) navigationRef.navigate('SecondStep');
  },
  openPhoneVerification: (customer) => navigationRef.navigate('VerifyPhone', customer),
};
