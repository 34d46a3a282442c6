/*
 * Shows the delivery address of the order as a card, with a small map and a way to change it.
 * Without a selected address, a card with a hint asks for one instead, naming the place chosen on
 * the map. The selected address comes from its store and the ways out from `useChangeAddress`, so
 * nothing is edited here: another screen updates the store and the card follows. The one thing the
 * caller decides is whether the phone number is valid.
 */
import { type Address } from '@crunvo/records';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Tooltip } from '@/components/global/Tooltip';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { MapView } from '@/platform/places/map';
import { recordable } from '@/platform/usageMarks';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getShippingAddressNicknameUtility } from '@/utils/customers';
import { getRegionByCoordsUtility, getShippingAddress } from '@/utils/location';

import { actionStyle, sectionStyle, SectionTitle } from '../Section';
import { useChangeAddress } from './useChangeAddress';

/**
 * Plain text without a press of its own: the `Touchable` around it takes the press, so the whole
 * card is the target.
 */
const Action = ({ text }: { text: string }) => (
  <Text style={actionStyle} {...recordable}>
    {text}
  </Text>
);

/**
 * The tail of the hint, drawn with borders alone. The view has no size, so its 8 wide left and
 * right borders, both transparent, cut the bottom border into a triangle 16 wide and 8 high that
 * points up. `top: -8` lifts it by its own height onto the edge of the bubble.
 */
const Pointer = () => <View style={styles.pointer} />;

/** Asks for the address that a point on the map doesn't have yet. */
function MissingAddress({ onPress }: { onPress: () => void }) {
  // The location is a point without a full address, so its text stands where the nickname of a
  // finished address would.
  const place = getShippingAddress(useGeoStore((state) => state.selectedLocation));
  // The hint lies beside the `Touchable`, not inside it, so it is no part of the card's target.
  // This outer view keeps the two together.
  return (
    <View>
      <Touchable style={sectionStyle} onPress={onPress}>
        <SectionTitle title={t('checkout.shippingAddress')} action={<Action text={t('common.complete')} />} />
        <View style={styles.row}>
          <Icon name="pin" />
          <View style={styles.texts}>
            <Text style={styles.label} numberOfLines={1}>
              {place}
            </Text>
            <Text style={styles.quiet} {...recordable}>
              {t('common.completeYourAddress')}
            </Text>
          </View>
        </View>
      </Touchable>
      <Tooltip
        text={t('errors.addressNotSelected')}
        tailTooltipComponent={<Pointer />}
        customContainerStyle={styles.hint}
        customContentStyle={styles.bubble}
      />
    </View>
  );
}

/** Where the address lies, to be recognised at a glance. */
function MapPicture({ lat = 0, lng = 0 }: Partial<Pick<Address, 'lat' | 'lng'>>) {
  // Turns true when the map first reports a settled region, and nothing sets it back. Until then a
  // spinner lies in the middle of the picture.
  const [isShown, setIsShown] = useState(false);
  // The picture takes no touches, so a press on it reaches the card's `Touchable` and opens the
  // change of address. It is hidden from screen readers, as the address stands beside it as text.
  return (
    <View style={styles.map} pointerEvents="none" aria-hidden>
      <MapView
        style={StyleSheet.absoluteFill}
        initialRegion={getRegionByCoordsUtility(lat, lng)}
        isTouchable={false}
        onRegionChangeComplete={() => setIsShown(true)}
      />
      {!isShown && <ActivityIndicator color={$palette.primaryColor} />}
    </View>
  );
}

/**
 * Stands outside the `Touchable` for changing the address, so that a press here corrects the
 * present address instead of leading to another.
 */
const PhoneToCorrect = ({ onPress }: { onPress: () => void }) => (
  <Touchable style={styles.correction} onPress={onPress}>
    <Icon name="alert" size={20} color={$palette.red1} />
    <Text style={[styles.quiet, styles.texts]}>{t('shippingAddress.correctYourPhoneNumber')}</Text>
    <Action text={t('common.correct')} />
  </Touchable>
);

/** Where the order goes, and under which number the courier calls. */
export function ShippingAddress({ isPhoneValid }: { isPhoneValid: boolean }) {
  const address = useShippingAddressStore((state) => state.selectedShippingAddress);
  const { change, correct } = useChangeAddress();
  // Comes before the phone is looked at: without an address there is no number to correct, and
  // `isPhoneValid` has no effect.
  if (!address) return <MissingAddress onPress={change} />;
  const { lat, lng, nickname = '', mainStreet, numberContactAddress } = address;
  // The map reads `initialRegion` when it mounts and ignores later values. The key made of both
  // coordinates mounts a new picture when either changes, which also brings the spinner back. An
  // address with the same coordinates but another nickname keeps its picture.
  return (
    <View style={sectionStyle}>
      <Touchable style={styles.target} onPress={change}>
        <SectionTitle title={t('checkout.shippingAddress')} action={<Action text={t('common.change')} />} />
        <View style={styles.row}>
          <MapPicture key={`${lat} ${lng}`} lat={lat} lng={lng} />
          <View style={styles.texts}>
            <Text style={styles.label} numberOfLines={1} {...recordable}>
              {getShippingAddressNicknameUtility(nickname)}
            </Text>
            <View style={styles.rule} />
            <Text style={styles.quiet}>{mainStreet}</Text>
            <Text style={styles.quiet}>{numberContactAddress}</Text>
          </View>
          <Icon name="right" size={20} />
        </View>
      </Touchable>
      {!isPhoneValid && <PhoneToCorrect onPress={correct} />}
    </View>
  );
}

/**
 * `texts` takes the free width wherever it is used, which pushes the icon or the action after it
 * to the right edge. The correction row borrows it for its sentence, so a change to it shows there
 * too.
 */
const styles = StyleSheet.create({
  target: { gap: $space.l },
  row: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  texts: { flex: 1, gap: $space.xs },
  label: { ...$type.label, color: $palette.textBlack },
  quiet: { ...$type.small, color: $palette.gray9 },
  rule: { height: 1, backgroundColor: $palette.gray2 },
  map: {
    justifyContent: 'center',
    width: 81,
    height: 81,
    overflow: 'hidden',
    borderRadius: $radius.small,
    backgroundColor: $palette.gray10,
  },
  correction: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.s,
    minHeight: $touchSize,
    paddingHorizontal: $space.m,
    borderRadius: $radius.small,
    backgroundColor: $palette.gray1,
  },
  hint: { top: 48, left: $space.s, right: $space.s },
  bubble: { minHeight: 60 },
  pointer: {
    position: 'absolute',
    top: -8,
    right: $space.xxl,
    borderBottomWidth: 8,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: $palette.red1,
  },
});
