/*
 * Draws the page where a customer changes where a delivery goes or how a pick-up happens. The
 * selected catalogue, the screen the customer came from, the nearby stores and the state of the
 * position go into getRows, whose answer picks and orders the rows prepared here. The header
 * button and the confirm button share the one function from useLeave, so both ways out behave
 * alike. Two measured numbers serve the scrolling: the top of the time row is the target of
 * showTimePicker, and the height of the scroll area sets the room under the last row.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactElement, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LongButton } from '@/components/global/LongButton';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { buildHeader } from '@/navigation/headers';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { useFetchNearbyStores } from '@/services/stores/hooks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { isBeingLocated, useGeoStore } from '@/stores/useGeoStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCountryFlagIconUtility } from '@/utils/countries';
import { toSentenceCaseUtility } from '@/utils/texts';

import { ChooseCountryModal } from '../country/ChooseCountryModal';
import { ChangeSchedule } from '../schedule/ChangeSchedule';
import { ChooseStore } from '../stores/ChooseStore';
import { ChangeAddressButton } from './ChangeAddressButton';
import { ChangePickUpMode } from './ChangePickUpMode';
import { getRows, type Row } from './rows';
import { useLeave } from './useLeave';

function CountryRow() {
  const { code, name } = useCountriesStore(orDefaultCountry);
  // Only onDismiss clears this. While another screen is in front the sheet is hidden by isInFront
  // alone, so an unfinished choice is there again on return.
  const [isChoosing, setIsChoosing] = useState(false);
  // A position that is found meanwhile leads to the map, and the choice would cover it.
  const isInFront = useIsFocused();
  return (
    <View style={styles.country}>
      <View style={styles.flag}>{getCountryFlagIconUtility(code)}</View>
      <Text style={styles.countryName} {...recordable}>
        {toSentenceCaseUtility(name)}
      </Text>
      <Touchable hitSlop={16} onPress={() => setIsChoosing(true)}>
        <Text style={styles.change} {...recordable}>
          {t('common.change')}
        </Text>
      </Touchable>
      <ChooseCountryModal visible={isChoosing && isInFront} onDismiss={() => setIsChoosing(false)} />
    </View>
  );
}

/** Always in reach, over the end of what scrolls. */
function Footer({ onConfirm }: { onConfirm: () => void }) {
  // The larger of the two paddings counts, not their sum. With a $space.l of 16, say, an inset of
  // 34 gives 34 and an inset of 0 gives 16.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: Math.max(bottom, $space.l) }]}>
      <LongButton centerText={t('common.confirm')} onPress={onConfirm} />
    </View>
  );
}

/** Where the food comes from and where it goes. Every choice counts at once; there is nothing to save. */
export function ChangeCatalogueAndAddress() {
  const navigation = useNavigation();
  const { comingFrom } = useRouteParams('ChangeCatalogueAndAddress');
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  // Undefined until the answer is in, which getRows tells apart from an empty list: only the empty
  // list cuts a pick-up down to the stores row.
  const { data: nearbyStores } = useFetchNearbyStores();
  // A place still being looked for doesn't count as unknown, so a pick-up keeps its stores row
  // during the search instead of switching to the address row.
  const isPlaceUnknown = useGeoStore((state) => !state.selectedLocation && !isBeingLocated(state));
  // Zero until the first layout. The padding under the rows is 28% of it, 196 for an area 700
  // high, so that the last row can be scrolled clear of the footer lying over it.
  const [height, setHeight] = useState(0);
  const scrollArea = useRef<ScrollView>(null);
  // A ref, since it is read only on a press and needs no new render. The measured y is relative to
  // the parent, so the row has to stay a direct child of the scroll content for the number to fit
  // scrollTo.
  const timeTop = useRef(0);
  // The end of the page would be too far: the restaurants stand below the picker.
  const showTimePicker = () =>
    scrollArea.current?.scrollTo({ y: timeTop.current - $space.l, animated: true });

  const leave = useLeave();
  // The function from useLeave remembers whether the country has changed, so the header has to be
  // set again with each new one. An old one would still go back to the products of the former
  // country.
  useLayoutEffect(() => {
    navigation.setOptions({ header: buildHeader({ isClosing: true, onPressRightButton: leave }) });
  }, [navigation, leave]);

  // The Record type demands an element for each Row, so a new row doesn't compile until it has one
  // here. Elements that getRows leaves out are never mounted, and their hooks don't run. The keys
  // let a row keep its state when its neighbours change.
  const rows: Record<Row, ReactElement> = {
    country: <CountryRow key="country" />,
    address: <ChangeAddressButton key="address" />,
    pickUpMode: <ChangePickUpMode key="pickUpMode" />,
    pickUpTime: (
      <View key="pickUpTime" onLayout={({ nativeEvent }) => (timeTop.current = nativeEvent.layout.y)}>
        <ChangeSchedule onPressPickupCustomTime={showTimePicker} />
      </View>
    ),
    stores: <ChooseStore key="stores" />,
  };

  return (
    <>
      <ScrollView
        ref={scrollArea}
        showsVerticalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        contentContainerStyle={[styles.rows, { paddingBottom: height * 0.28 }]}
      >
        {getRows({ catalogueId, comingFrom, nearbyStores, isPlaceUnknown }).map((row) => rows[row])}
      </ScrollView>
      <Footer onConfirm={leave} />
    </>
  );
}

const styles = StyleSheet.create({
  rows: { gap: $space.xxl, width: '92%', alignSelf: 'center', paddingTop: $space.l },
  country: { flexDirection: 'row', alignItems: 'center', gap: $space.m },
  flag: { borderRadius: $radius.pill, overflow: 'hidden' },
  countryName: { ...$type.label, flex: 1, color: $palette.textBlack },
  change: { ...$type.label, color: $palette.red1 },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: $space.l,
    paddingHorizontal: '4%',
    borderTopLeftRadius: $radius.large,
    borderTopRightRadius: $radius.large,
    backgroundColor: $palette.white,
    ...$shadow.sheet,
  },
});
