/*
 * Draws the customer's billing records and leads to the form where one is added or edited. The
 * hook supplies both the data and the actions, and the list picks one of four views from them:
 * placeholder, error with retry, empty message, or rows. Editing opens the form with the record as
 * a parameter, adding opens it without one. What a row offers is decided by the caller's props,
 * which are off by default.
 */
import { type BillingData } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import {
  AddressBillingItem,
  AddressBillingItemPlaceholder,
  getAddressBillingItemDataUtility,
} from '@/components/global/AddressBillingItem';
import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { useBillingInfoList } from './useBillingInfoList';

export const BillingInfoPlaceholder = () => (
  <View style={styles.list}>
    {[0, 1, 2, 3].map((index) => (
      <AddressBillingItemPlaceholder key={index} />
    ))}
  </View>
);

const EmptyBillingInfoList = () => (
  <MessagePage
    picture={<Picture name="receipt" />}
    title={t('billingInfo.emptyTitle').toUpperCase()}
    description={t('billingInfo.emptyDescription')}
  />
);

export const NewBillingData = ({ text }: { text: string }) => {
  const { navigate } = useNavigation();
  return (
    <LongButton
      customStyle={styles.new}
      leftText={text}
      rightIcon={<Icon name="right" color={$palette.white} />}
      onPress={() => navigate('BillingInfoForm')}
    />
  );
};

export interface UserBillingInfoListProps {
  /** The rows are drawn as in the profile. */
  isProfile?: boolean;
  /** The customer can edit and delete. */
  showMenu?: boolean;
  /** The customer chooses whom the invoice names. */
  canPressItem?: boolean;
}

/** What the customer has saved for their invoices. */
export function UserBillingInfoList({
  isProfile = false,
  showMenu = false,
  canPressItem = false,
}: UserBillingInfoListProps) {
  const { navigate } = useNavigation();
  // For an anonymous customer records is an empty array, so once nothing is loading they see the
  // empty message and not the error.
  const { records, isLoading, readAgain, choose, remove } = useBillingInfoList();
  // This has to come first: isLoading is also true during a refetch or a removal, when older
  // records may still be there, and the placeholder then hides rows that could be pressed.
  if (isLoading) return <BillingInfoPlaceholder />;
  // With loading ruled out, missing records mean that the fetch brought none, which is different
  // from an empty array. Retrying fetches again and so returns to the placeholder.
  if (!records)
    return (
      <MessagePage
        picture={<Picture name="mascotSad" />}
        title={t('errors.commonError').toUpperCase()}
        actions={[{ look: 'main', text: t('retry'), onPress: readAgain }]}
      />
    );
  if (!records.length) return <EmptyBillingInfoList />;

  // Without canPressItem the row gets no press handler at all, rather than one that does nothing.
  const renderRecord = (record: BillingData) => (
    <AddressBillingItem
      key={record.id}
      data={getAddressBillingItemDataUtility(record, isProfile)}
      isProfile={isProfile}
      showMenu={showMenu}
      onPressItem={canPressItem ? () => choose(record) : undefined}
      onPressEdit={() => navigate('BillingInfoForm', { billingData: record })}
      onPressDelete={remove}
    />
  );
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('profile.myBillingDataTitle').toUpperCase()}
      </Text>
      <View role={canPressItem ? 'radiogroup' : undefined} aria-label={t('profile.myBillingDataTitle')}>
        {records.map(renderRecord)}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  new: { marginVertical: $space.s, marginHorizontal: $space.edge },
  list: { paddingTop: $space.l, paddingHorizontal: $space.edge },
  title: { ...$type.label, fontFamily: 'bold', marginBottom: $space.l, color: $palette.textGray },
});
