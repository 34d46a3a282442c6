/*
 * Shows the saved addresses below a button for adding another, and decides from comingFrom what a
 * tap on an address means. useAddressList supplies the data and the actions; AddressList picks one
 * of four views from them and hands the list its callbacks. From the checkout a tap marks an
 * address, which the confirm button then settles; from the profile the rows get no choice handler;
 * from elsewhere a tap chooses at once and goes back. Adding and editing leave for other screens,
 * which get comingFrom passed on.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import {
  logBrazeMoveToLocationUtility,
  logBrazeNewAddressLookupUtility,
  logMoveToLocationUtility,
  logNewAddressLookupUtility,
} from '@/analytics';
import { Button } from '@/components/global/Button';
import { CustomIcon } from '@/components/global/CustomIcon';
import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { Picture } from '@/components/global/Picture';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import {
  ShippingAddressesList,
  ShippingAddressListPlaceholder,
  ShippingAddressListTitle,
} from './ShippingAddressesList';
import { useAddressList } from './useAddressList';

/**
 * Uses the same paddings, title line height and bottom margin as the real list, so that the rows
 * don't jump when they replace the placeholder.
 */
export const AddressListPlaceholder = () => (
  <View style={styles.block}>
    <Placeholder style={styles.titlePlaceholder}>
      <PlaceholderBlock width={96} height={14} />
    </Placeholder>
    <ShippingAddressListPlaceholder />
  </View>
);

/**
 * The message style sits on the content container, so the text is centred while it fits and
 * scrolls once a large font makes it taller than the screen.
 */
const NoAddresses = () => (
  <ScrollView contentContainerStyle={styles.message} alwaysBounceVertical={false}>
    <CustomIcon icon={<Picture name="pinOnMap" />} />
    <Text style={styles.messageTitle} role="heading" {...recordable}>
      {t('profile.emptyAddress').toUpperCase()}
    </Text>
    <Text style={styles.messageText} {...recordable}>
      {t('profile.addYourAddress')}
    </Text>
  </ScrollView>
);

/**
 * Keeps the heading of the list, so that the error reads as the state of the list. While the retry
 * fetches, isLoading puts the placeholder in its place.
 */
const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <>
    <View style={styles.block}>
      <ShippingAddressListTitle />
    </View>
    <View style={styles.message}>
      <CustomIcon icon={<Picture name="mascotSad" />} />
      <Text style={styles.messageText} role="alert" {...recordable}>
        {t('errors.commonError')}
      </Text>
      <Button viewStyle={styles.retry} onPress={onRetry}>
        {t('retry')}
      </Button>
    </View>
  </>
);

/** The customer's saved addresses in the selected country. */
export function AddressList() {
  const { comingFrom } = useRouteParams('AddressList');
  const navigation = useNavigation();
  const { addresses, isLoading, readAgain, chosenId, mark, chooseAtOnce, confirm, isConfirming, remove } =
    useAddressList();

  const isFromCheckout = comingFrom === 'Checkout';
  const isFromProfile = comingFrom === 'Profile';
  // Feeds both isProfile and showMenu, so the checkout gets the rows and the menu of the profile.
  // Any other origin, undefined included, gets neither.
  const canEdit = isFromCheckout || isFromProfile;

  const addAddress = () => {
    if (isFromCheckout) {
      logNewAddressLookupUtility();
      logBrazeNewAddressLookupUtility();
      logMoveToLocationUtility();
      logBrazeMoveToLocationUtility();
    }
    navigation.navigate('NewAddressSearch', { method: 'POST', comingFrom });
  };

  // The order of the checks matters. isLoading comes first because it is also true during a
  // refetch or a removal, when addresses may still hold the old rows. Undefined means that nothing
  // could be read, an empty array that there is nothing saved, so the length may be asked for only
  // after the check for undefined.
  const renderAddresses = () => {
    if (isLoading) return <AddressListPlaceholder />;
    if (!addresses) return <Failure onRetry={readAgain} />;
    if (!addresses.length) return <NoAddresses />;
    return (
      <ShippingAddressesList
        shippingAddressesList={addresses}
        isProfile={canEdit}
        showMenu={canEdit}
        chosenId={chosenId}
        onChoose={isFromProfile ? undefined : isFromCheckout ? mark : chooseAtOnce}
        onEdit={(address) =>
          navigation.navigate('NewAddress', {
            method: 'PUT',
            address,
            canSetLocationAndShipping: !isFromProfile,
            shouldGoBack: true,
            shouldPopOut: false,
            comingFrom,
          })
        }
        onDelete={remove}
        onConfirm={isFromCheckout ? confirm : undefined}
        isConfirming={isConfirming}
      />
    );
  };

  // The button stands outside renderAddresses, so an address can be added even while the list
  // loads or has failed.
  return (
    <View style={styles.page}>
      <LongButton
        customStyle={styles.newAddress}
        leftText={t('profile.newShippingAddressData')}
        rightIcon={<Icon name="right" color={$palette.white} />}
        onPress={addAddress}
      />
      {renderAddresses()}
    </View>
  );
}

export const AddressListScreen = () => (
  <ScreenTemplate scrollable={false}>
    <AddressList />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  newAddress: { marginVertical: $space.s, marginHorizontal: $space.edge },
  block: { paddingTop: $space.l, paddingHorizontal: $space.edge },
  titlePlaceholder: { justifyContent: 'center', height: $type.label.lineHeight, marginBottom: $space.l },
  message: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.m,
    padding: $space.xxl,
  },
  messageTitle: { ...$type.title, maxWidth: 270, textAlign: 'center', color: $palette.textBlack },
  messageText: { ...$type.body, maxWidth: 270, textAlign: 'center', color: $palette.gray4 },
  retry: { paddingHorizontal: $space.xxl, borderRadius: $radius.pill, backgroundColor: $palette.black2 },
});
