import { type InvoiceSettings } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';

import { logFooterLinkUtility } from '@/analytics';
import { COLOMBIA } from '@/config/countries';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { useVerifyUserPhone } from '@/navigation/useVerifyUserPhone';
import { useFetchInvoiceSettings } from '@/services/billingData/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { getDefaultInvoiceSettings } from '@/utils/countries';
import { callSupport } from '@/utils/support';

import { useSignOut } from '../../account/useSignOut';
import { type ProfileOptionProps } from './ProfileOption';

/** A row, and whether this customer has it. */
type Option = ProfileOptionProps & { isThere?: boolean };

/** What an account offers in this country; strangers get help and the legal texts. */
export function useProfileOptions(): ProfileOptionProps[] {
  const { navigate } = useNavigation();
  const { isRegistered } = useCustomer();
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code);
  const { data: ofVendor } = useFetchInvoiceSettings();
  const { isPhoneValid } = useVerifyUserPhone();
  const signOut = useSignOut();

  const { allowInvoicing, showBusinessInvoicing }: Partial<InvoiceSettings> =
    ofVendor ?? getDefaultInvoiceSettings(countryCode) ?? {};

  const callForHelp = () => {
    logFooterLinkUtility('TERMS');
    callSupport(useAppParametersStore.getState().appParameters?.contactPhone);
  };
  const options: Option[] = [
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
      onPress: () => navigate('DocumentWebView', { url: settings.CONSUMER_AUTHORITY_URL }),
    },
    {
      icon: 'leave',
      title: t('profile.signOut'),
      isThere: isRegistered,
      onPress: () => void signOut(),
    },
  ];
  return options.filter(({ isThere = true }) => isThere);
}
