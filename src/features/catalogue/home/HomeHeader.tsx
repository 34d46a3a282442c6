/*
 * Shows where the order goes, with the restaurant's name below it, and a help button beside them.
 * The place, its nickname and the restaurant come from stores, while the country code and the
 * loading flag come from the caller. Both buttons log the choice before they act on it.
 */
import { type CountryCode } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { CustomIcon } from '@/components/global/CustomIcon';
import { Icon } from '@/components/global/Icon';
import { createMotion, MovingView } from '@/components/global/Moving';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getShippingAddressNicknameUtility } from '@/utils/customers';
import { getLocationText } from '@/utils/location';
import { callSupport } from '@/utils/support';

import { logHeaderChoice } from './serviceChoice';

/** Where the food goes, in the customer's own word for it if they have one. */
function useAddressLine(): string | undefined {
  const location = useGeoStore((state) => state.selectedLocation);
  const nickname = useShippingAddressStore((state) => state.selectedShippingAddress?.nickname);
  // The location decides first: a nickname without a selected location shows nothing. With a
  // location, a missing or empty nickname falls back to the location's text.
  if (!location) return undefined;
  return nickname ? getShippingAddressNicknameUtility(nickname) : getLocationText(location);
}

/**
 * Without a countryCode the prefix is left out. isLoadingAddress disables the address button and
 * puts a spinner in place of the text.
 */
export interface HomeHeaderProps {
  countryCode?: CountryCode;
  isLoadingAddress: boolean;
}

function AddressButton({ countryCode, isLoadingAddress }: HomeHeaderProps) {
  const { navigate } = useNavigation();
  const address = useAddressLine();
  // Together with the conditions below, this leaves one state at a time: the spinner while
  // loading, the invitation to choose when there is no address, or else the address. An address
  // that is known during loading stays hidden until the loading ends.
  const isRevealed = Boolean(address) && !isLoadingAddress;

  const changeAddress = () => {
    logHeaderChoice(5, 'Choose_Location');
    navigate('ChangeCatalogueAndAddress', { comingFrom: 'Home' });
  };

  // The MovingView stays mounted in every state, because its transition needs the hidden style to
  // start from. Only the text inside comes and goes, so an old address vanishes at once when
  // loading begins.
  return (
    <Touchable style={styles.address} disabled={isLoadingAddress} onPress={changeAddress}>
      {countryCode && (
        <Text style={[styles.text, styles.country]} {...recordable}>
          {`${countryCode} - `}
        </Text>
      )}
      {isLoadingAddress && (
        <ActivityIndicator size="small" color={$palette.white} aria-label={t('spoken.loading')} />
      )}
      {!isLoadingAddress && !address && (
        <Text style={[styles.text, styles.line]} numberOfLines={1} {...recordable}>
          {t('common.chooseAddress')}
        </Text>
      )}
      <MovingView style={[styles.line, motion.revealing, isRevealed ? styles.revealed : styles.hidden]}>
        {isRevealed && (
          <Text style={styles.text} numberOfLines={1}>
            {address}
          </Text>
        )}
      </MovingView>
      <CustomIcon icon={<Icon name="down" size={16} color={$palette.white} />} customStyles={styles.arrow} />
    </Touchable>
  );
}

/** Who cooks, once it is known where the customer is. */
function NearestRestaurant() {
  const isLocated = useGeoStore((state) => state.selectedLocation !== undefined);
  const name = useStoresStore((state) => state.selectedStore?.storeName);
  // A store may be selected before there is a location; its name then waits. An empty name leaves
  // no lonely icon either.
  if (!isLocated || !name) return null;
  return (
    <View style={styles.restaurant}>
      <Icon name="store" size={14} color={$palette.white} />
      <Text style={styles.restaurantName} numberOfLines={1} {...recordable}>
        {name}
      </Text>
    </View>
  );
}

export function HomeHeader(props: HomeHeaderProps) {
  // Reads the phone number at the moment of the press, so the header needs no subscription to it.
  // Before the parameters arrive, callSupport gets undefined.
  const callForHelp = () => {
    logHeaderChoice(7, 'Help');
    callSupport(useAppParametersStore.getState().appParameters?.contactPhone);
  };

  return (
    <View style={styles.header}>
      <View style={styles.place}>
        <AddressButton {...props} />
        <NearestRestaurant />
      </View>
      <Touchable style={styles.help} onPress={callForHelp}>
        <Icon name="headset" size={22} color={$palette.white} />
        <Text style={styles.text} {...recordable}>
          {t('common.help')}
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * These are the two properties in which the styles revealed and hidden differ; one that is not
 * named here would jump instead of moving.
 */
const motion = createMotion({
  revealing: { transitionProperty: ['maxWidth', 'opacity'], transitionDuration: 500 },
});

/**
 * React Native does not shrink items by default. The place may shrink so that the help button
 * keeps its width, and within the 180 points of the address button the line gives way while the
 * country prefix stays whole.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: $space.l,
    paddingTop: $space.s,
    paddingHorizontal: $space.edge,
  },
  place: { flexShrink: 1 },
  address: { flexDirection: 'row', alignItems: 'center', maxWidth: 180, minHeight: $touchSize },
  text: { ...$type.smallLabel, color: $palette.white },
  country: { flexShrink: 0 },
  line: { flexShrink: 1 },
  revealed: { maxWidth: '100%', opacity: 1 },
  hidden: { maxWidth: '0%', opacity: 0.2 },
  arrow: { marginLeft: $space.xs },
  restaurant: { flexDirection: 'row', alignItems: 'center', gap: $space.xs, maxWidth: 180 },
  restaurantName: { ...$type.caption, flexShrink: 1, color: $palette.white },
  help: { flexDirection: 'row', alignItems: 'center', gap: $space.s, minHeight: $touchSize },
});
