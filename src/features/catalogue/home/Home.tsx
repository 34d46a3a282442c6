/*
 * Draws the start screen: the background first, then header, product and service buttons, with the
 * phone reminder and the dialogs on top. Home calls useChooseCountry once and shares the result,
 * so that useFirstAppearance and the country modal in Dialogs work with the same object. It also
 * merges two loading states into one flag, which makes the header and the service buttons wait
 * together.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { LightStatusBar } from '@/components/global/LightStatusBar';
import { Tooltip } from '@/components/global/Tooltip';
import { CONSTANTS } from '@/config/constants';
import { ChooseCountryModal } from '@/features/location/country/ChooseCountryModal';
import { useChooseCountry } from '@/features/location/country/useChooseCountry';
import { BackgroundLocationModal } from '@/features/location/permissions/BackgroundLocationModal';
import { LocationUserModal } from '@/features/location/permissions/LocationUserModal';
import { t } from '@/i18n';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { useVerifyUserPhone } from '@/navigation/useVerifyUserPhone';
import { useFetchShippingAddress } from '@/services/addresses/hooks';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { ButtonsServices } from './ButtonsServices';
import { HomeBackground } from './HomeBackground';
import { HomeHeader } from './HomeHeader';
import { HomeProduct } from './HomeProduct';
import { useFirstAppearance } from './useFirstAppearance';
import { useVisitorType } from './useVisitorType';

/** A phone number that Chile's carriers don't know has to be corrected before the next order. */
function PhoneReminder() {
  const { navigate } = useNavigation();
  const { isPhoneValid } = useVerifyUserPhone();
  if (isPhoneValid) return null;
  return (
    <Tooltip
      text={t('home.fixPhone')}
      showTime={7000}
      customContainerStyle={styles.reminder}
      customContentStyle={styles.bubble}
      tailTooltipComponent={<View style={styles.tail} />}
      onPress={() => navigate('EditProfile')}
    />
  );
}

/**
 * Gets the country object from Home instead of calling useChooseCountry again, so that closing the
 * modal here acts on the same result that Home gave to useFirstAppearance.
 */
function Dialogs({ country }: { country: ReturnType<typeof useChooseCountry> }) {
  const hasCountry = useCountriesStore((state) => state.selectedCountry !== undefined);
  // A selected location outweighs the flag: even if isLocationUserModalVisible is still true, the
  // dialog goes as soon as there is a place.
  const isPlaceWanted = useGeoStore((state) => state.isLocationUserModalVisible && !state.selectedLocation);
  // Follows the focus, so a dialog hidden by leaving the screen returns with it if a place is
  // still wanted.
  const isFocused = useIsFocused();
  return (
    <>
      <ChooseCountryModal
        visible={country.isModalVisible}
        onDismiss={() => country.setIsModalVisible(false)}
        isFromInitApp
      />
      {/* The dialog opens the map, which would lie under it. */}
      <LocationUserModal visible={isPlaceWanted && isFocused} />
      {hasCountry && <BackgroundLocationModal />}
    </>
  );
}

export function Home() {
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code);
  const isChoosingAddress = useShippingAddressStore((state) => state.isLoadingAddress);
  const { isLoading: isReadingAddresses } = useFetchShippingAddress();
  // Either source is enough: with no address being chosen but the list still being read, false ||
  // true keeps the address button disabled.
  const isLoadingAddress = isChoosingAddress || isReadingAddresses;
  const country = useChooseCountry();

  // These hooks are called for their effects alone. useFirstAppearance has to come after
  // useChooseCountry, whose handler it takes.
  useVisitorType();
  useDeepLinkEnd(CONSTANTS.DEEP_LINK_COLLECTIONS.LAUNCH_DEEP_LINK);
  useFirstAppearance(country.handleShowModalCountries);

  return (
    <View style={styles.screen}>
      <LightStatusBar />
      <HomeBackground />
      <SafeAreaView edges={['top']} style={styles.content}>
        <HomeHeader countryCode={countryCode} isLoadingAddress={isLoadingAddress} />
        <HomeProduct />
        <ButtonsServices
          labelDelivery={t('common.delivery').toUpperCase()}
          labelPickup={t('common.pickup').toUpperCase()}
          isLoadingAddress={isLoadingAddress}
        />
      </SafeAreaView>
      <PhoneReminder />
      <Dialogs country={country} />
    </View>
  );
}

/**
 * The hidden overflow clips the picture to the round lower corners, and red1 shows wherever no
 * picture covers it. The tail is a square turned by 45 degrees, about 20 points from corner to
 * corner; it needs the same colour as the bubble to look like part of it.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    overflow: 'hidden',
    borderBottomLeftRadius: $radius.large,
    borderBottomRightRadius: $radius.large,
    backgroundColor: $palette.red1,
  },
  content: { flex: 1 },
  reminder: { right: $space.m, bottom: $space.m, maxWidth: 300 },
  bubble: { backgroundColor: $palette.black2 },
  tail: {
    alignSelf: 'flex-end',
    width: 14,
    height: 14,
    marginTop: -8,
    marginRight: $space.xl,
    transform: [{ rotate: '45deg' }],
    backgroundColor: $palette.black2,
  },
});
