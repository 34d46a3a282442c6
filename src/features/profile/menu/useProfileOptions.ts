/*
 * Builds the rows of the profile menu for the current customer and country. Each row carries its
 * text, its icon, what a press does and, where it depends on something, a condition; the last step
 * filters by that condition. The inputs are hooks, so the menu follows changes in registration,
 * country, invoice settings and orders. Press handlers that need fresh store data read it through
 * getState at the moment of the press.
 */
import { type CountryCode, type InvoiceSettings } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';

import { logFooterLinkUtility } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { COLOMBIA, ECUADOR } from '@/config/countries';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { useVerifyUserPhone } from '@/navigation/useVerifyUserPhone';
import { writeText } from '@/platform/storage';
import { useFetchInvoiceSettings } from '@/services/billingData/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useOrdersStore } from '@/stores/useOrdersStore';
import { getDefaultInvoiceSettings } from '@/utils/countries';
import { notify } from '@/utils/notify';
import { getInProgressOrdersNumberUtility } from '@/utils/orders';
import { callSupport } from '@/utils/support';

import { useSignOut } from '../../account/useSignOut';
import { type ProfileOptionProps } from './ProfileOption';

/** A row, and whether this customer has it. */
type Option = ProfileOptionProps & { isThere?: boolean };

/** The customer is about to see them all: the badge counts those that come later. */
async function markOrdersAsViewed(countryCode: CountryCode = ECUADOR.code): Promise<void> {
  // Read through getState because this runs from a press, outside rendering, where hooks can't be
  // called.
  const { ordersInProgress, setOrdersInProgress } = useOrdersStore.getState();
  const viewed = ordersInProgress.map((order) => ({ ...order, viewed: true }));
  // A failed write is reported and then swallowed, so the store is still updated and the caller
  // can still navigate. The orders are copied with viewed set, and the store's own objects are
  // left unchanged.
  await writeText(CONSTANTS.STORAGE.viewedOrders(countryCode), JSON.stringify(viewed)).catch((error) =>
    notify(error, 'Mark orders as viewed', 'Profile'),
  );
  setOrdersInProgress(viewed);
}

/** What an account offers in this country; strangers get help and the legal texts. */
export function useProfileOptions(): ProfileOptionProps[] {
  const { navigate } = useNavigation();
  const { isRegistered } = useCustomer();
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code);
  const { data: ofVendor } = useFetchInvoiceSettings();
  const { isPhoneValid } = useVerifyUserPhone();
  const signOut = useSignOut();

  // The vendor's settings win, and the country's defaults stand in while there are none. The final
  // empty object lets the destructuring work when neither exists.
  const { allowInvoicing, showBusinessInvoicing }: Partial<InvoiceSettings> =
    ofVendor ?? getDefaultInvoiceSettings(countryCode) ?? {};

  const ordersToSee = getInProgressOrdersNumberUtility(useOrdersStore((state) => state.ordersInProgress));

  // The phone number is looked up when the row is pressed, so parameters that arrived after the
  // last render are used.
  const callForHelp = () => {
    logFooterLinkUtility('TERMS');
    callSupport(useAppParametersStore.getState().appParameters?.contactPhone);
  };
  // The order here is the order on the screen. A row without isThere belongs to everyone. The edit
  // row uses ' ' as its pending value when the phone is invalid, which ProfileOption draws as a
  // dot without a number.
  const options: Option[] = [
    {
      icon: 'pickup',
      title: t('profile.orders'),
      pendingValue: ordersToSee,
      // Navigation waits until the orders are stored and marked as viewed, so the history opens
      // with the store up to date.
      onPress: () => void markOrdersAsViewed(countryCode).then(() => navigate('OrdersHistory')),
    },
    {
      icon: 'billing',
      title: t('profile.billingInfo'),
      isThere: isRegistered && allowInvoicing,
      onPress: () => navigate('BillingInfo', { comingFrom: 'Profile' }),
    },
    {
      icon: 'billing',
      title: t('profile.billingInfoForCompanies'),
      isThere: isRegistered && showBusinessInvoicing,
      onPress: () => navigate('BillingForCompanies'),
    },
    {
      icon: 'pin',
      title: t('profile.shippingAddress'),
      isThere: isRegistered,
      onPress: () => navigate('AddressList', { comingFrom: 'Profile' }),
    },
    {
      icon: 'notice',
      title: t('profile.orderStatus'),
      isThere: isRegistered,
      onPress: () => navigate('OrderNotifications'),
    },
    {
      icon: 'edit',
      title: t('profile.editUser'),
      isThere: isRegistered,
      pendingValue: isPhoneValid ? undefined : ' ',
      onPress: () => navigate('EditProfile'),
    },
    {
      icon: 'shield',
      title: t('profile.privacySettings'),
      isThere: isRegistered,
      onPress: () => navigate('PrivacySettings'),
    },
    { icon: 'headset', title: t('profile.help'), onPress: callForHelp },
    { icon: 'document', title: t('profile.legalTerms'), onPress: () => navigate('LegalTerms') },
    {
      icon: 'bank',
      title: t('profile.SIC'),
      isThere: countryCode === COLOMBIA.code,
      // This row depends on the country alone, so in Colombia strangers see it too; without a
      // selected country it is left out.
      onPress: () => navigate('DocumentWebView', { url: settings.CONSUMER_AUTHORITY_URL }),
    },
    {
      icon: 'leave',
      title: t('profile.signOut'),
      isThere: isRegistered,
      onPress: () => void signOut(),
    },
  ];
  // The default in the destructuring keeps the rows that state no condition, while false removes a
  // row. The order of the remaining rows doesn't change.
  return options.filter(({ isThere = true }) => isThere);
}
