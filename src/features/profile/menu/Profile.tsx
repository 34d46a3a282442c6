/*
 * Draws the profile tab: the app's version, a greeting, the first order under way, the menu and a
 * footer. isRegistered chooses between Customer, with name and email, and Stranger, with the
 * button that opens the sign-in sheet. The menu rows come ready and filtered from
 * useProfileOptions and are only drawn here. The small components fetch what they need themselves,
 * so nothing is passed down to them from Profile.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BrandStrips } from '@/components/global/BrandStrips';
import { Icon } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { ProviderMark } from '@/components/global/ProviderMark';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Touchable } from '@/components/global/Touchable';
import { appVersion } from '@/config/appIdentity';
import { CONSTANTS } from '@/config/constants';
import { ARGENTINA } from '@/config/countries';
import { t } from '@/i18n';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { recordable } from '@/platform/usageMarks';
import { getDisplayName } from '@/services/identity/currentIdentity';
import { useFetchOrderHistory } from '@/services/orders/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useFetchUser } from '@/services/users/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { useLoginModal } from '../../account/signInSheet/LoginModalProvider';
import { getSocialMethods } from '../../account/signInSheet/socialMethods';
import { OrderItem } from '../../orders/card/OrderItem';
import { ProfileOption } from './ProfileOption';
import { useProfileOptions } from './useProfileOptions';

/**
 * This list fixes the order of the marks, whatever order getSocialMethods returns. If that offers
 * google and then facebook, facebook is still drawn first.
 */
const marksInOrder = ['facebook', 'google', 'apple'] as const;

/**
 * Opens the sign-in sheet. The marks inside are decoration that tells which providers are enabled;
 * they have no press handler, so a tap anywhere on the button does the same.
 */
function SignInButton() {
  const { showModal } = useLoginModal();
  // The selector returns a boolean and not the country, so the button renders again only when the
  // answer changes. Without a selected country it is false and the general text is used.
  const isInArgentina = useCountriesStore((state) => state.selectedCountry?.code === ARGENTINA.code);
  const enabled = useAppParametersStore((state) => state.appParameters?.enabledLoginProviders);
  const offered = getSocialMethods(enabled).map(({ mark }) => mark);
  const text = t(isInArgentina ? 'AR.loginWithAccount' : 'profile.loginWithAccount');
  return (
    <Touchable feedback="shrink" style={styles.signIn} aria-label={text} onPress={showModal}>
      <Text style={styles.signInText} {...recordable}>
        {text}
      </Text>
      {marksInOrder
        .filter((mark) => offered.includes(mark))
        .map((mark) => (
          <View key={mark} style={styles.mark}>
            <ProviderMark name={mark} size={18} />
          </View>
        ))}
      <Icon name="arrowRight" size={22} color={$palette.white} />
    </Touchable>
  );
}

/**
 * Takes the place of Customer for whoever isn't registered. The greeting is fixed, so nothing has
 * to be fetched for it.
 */
const Stranger = () => (
  <View style={styles.stranger}>
    <Text style={styles.greeting} role="heading" {...recordable}>
      {t('profile.helloAnonymous').toUpperCase()}
    </Text>
    <SignInButton />
  </View>
);

function Customer() {
  const { data: profile } = useFetchUser();
  // An empty name counts as missing here, since || falls through on '' as well as on undefined.
  // The profile's name comes first, then the one from the sign-in identity, and without either the
  // greeting is the plain t('common.hello').
  const name = profile?.name || getDisplayName();
  // Unlike the fixed texts of this page, the greeting and the email go without recordable; both
  // show the customer's own data. The email is cut to one line, and its Text is left out
  // altogether while there is no address.
  return (
    <View style={styles.customer}>
      <Picture name="mascot" width={96} />
      <View style={styles.who}>
        <Text style={styles.greeting} role="heading">
          {name ? `${t('profile.helloRegistered').toUpperCase()} ${name}!` : t('common.hello')}
        </Text>
        {profile?.email ? (
          <Text style={styles.email} numberOfLines={1}>
            {profile.email}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/** What is on its way to the customer right now. */
function FirstOrderInProgress() {
  // Only the first order of the list is shown. While the list is loading or when it is empty,
  // orders?.[0] is undefined and nothing is drawn, so the page leaves no gap for it.
  const { data: orders } = useFetchOrderHistory({ category: 'IN_PROGRESS' });
  return orders?.[0] ? <OrderItem order={orders[0]} inProcess customStyle={styles.order} /> : null;
}

/** The customer's corner of the app. */
export function Profile() {
  // The page adds the top inset to its own padding, so the header stays below the status bar or
  // notch.
  const { top } = useSafeAreaInsets();
  const { isRegistered } = useCustomer();
  // The rows are keyed by their title, so two options of one menu must not share the same text.
  // The icon wouldn't do as a key: both billing rows use the same one.
  const options = useProfileOptions();
  // Called on every render with the profile's own deep link, before any branching, as the rules of
  // hooks demand.
  useDeepLinkEnd(CONSTANTS.DEEP_LINK_COLLECTIONS.PROFILE_DEEP_LINK);
  return (
    <View style={[styles.page, { paddingTop: top + $space.l }]}>
      <View style={styles.header}>
        <BrandStrips />
        <Text style={styles.version} {...recordable}>
          {t('version', { version: appVersion })}
        </Text>
      </View>
      {isRegistered ? <Customer /> : <Stranger />}
      {isRegistered && <FirstOrderInProgress />}
      <View>
        <Text style={styles.menuTitle} role="heading" {...recordable}>
          {t('profile.menuTitle')}
        </Text>
        {options.map((option) => (
          <ProfileOption key={option.title} {...option} />
        ))}
      </View>
      <View style={styles.footer}>
        <Text style={styles.version} {...recordable}>
          {t('profile.developBy')}
        </Text>
        <Text style={styles.developer} {...recordable}>
          {t('profile.velmor')}
        </Text>
      </View>
    </View>
  );
}

/**
 * The screen as navigation shows it: Profile inside the common template, with the template's
 * default scrolling.
 */
export const ProfileScreen = () => (
  <ScreenTemplate>
    <Profile />
  </ScreenTemplate>
);

/**
 * flexGrow on the page and marginTop: 'auto' on the footer work together: on a tall screen the
 * footer is pushed to the bottom, and with a long menu it simply follows the last row.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: $space.xl, paddingBottom: $space.xxl, paddingHorizontal: $space.edge },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  version: { ...$type.caption, color: $palette.gray9 },
  greeting: { ...$type.title, color: $palette.textBlack },
  stranger: { gap: $space.l },
  signIn: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.s,
    minHeight: 56,
    paddingHorizontal: $space.xl,
    borderRadius: $radius.pill,
    backgroundColor: $palette.red1,
  },
  signInText: { ...$type.label, flex: 1, color: $palette.white },
  mark: { padding: 5, borderRadius: $radius.pill, backgroundColor: $palette.white },
  customer: { flexDirection: 'row', alignItems: 'center', gap: $space.l },
  who: { flex: 1, gap: $space.xs },
  email: { ...$type.small, color: $palette.gray9 },
  order: { backgroundColor: $palette.white, ...$shadow.card },
  menuTitle: { ...$type.label, marginBottom: $space.s, color: $palette.textBlack },
  footer: { alignItems: 'center', marginTop: 'auto' },
  developer: { ...$type.smallLabel, color: $palette.textBlack },
});
