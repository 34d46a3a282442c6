/*
 * Puts the customer's saved billing records on two screens: one whose behaviour depends on the
 * route it was opened from, and one that only offers a choice. Both place the button for a new
 * record above the list and outside its scrolling, so it stays in reach.
 */
import { StyleSheet, View } from 'react-native';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';

import { NewBillingData, UserBillingInfoList } from './UserBillingInfoList';

/** Whom invoices can name: to be kept in order from the profile, to choose from at checkout. */
export function BillingInfoSection() {
  // Managing and choosing exclude each other here: from the profile the rows get a menu and no
  // press, from elsewhere a press and no menu.
  const isProfile = useRouteParams('BillingInfo').comingFrom === 'Profile';
  return (
    <View style={styles.page}>
      <NewBillingData text={t('profile.newBillingData')} />
      <UserBillingInfoList isProfile={isProfile} showMenu={isProfile} canPressItem={!isProfile} />
    </View>
  );
}

/** The choice alone. */
export function BillingInfoList() {
  return (
    <View style={styles.page}>
      <NewBillingData text={t('billingInfoList.addNewBillingInfo')} />
      <UserBillingInfoList canPressItem />
    </View>
  );
}

export const BillingInfoScreen = () => (
  <ScreenTemplate scrollable={false}>
    <BillingInfoSection />
  </ScreenTemplate>
);

export const BillingInfoListScreen = () => (
  <ScreenTemplate scrollable={false}>
    <BillingInfoList />
  </ScreenTemplate>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
