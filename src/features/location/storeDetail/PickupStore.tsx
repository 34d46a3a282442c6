/*
 * Shows one restaurant from the parameters of its route and lets the customer choose it. Nothing
 * is fetched here: the address, the services and the schedules come with the navigation, as
 * StoreCard passes them. The content scrolls beneath a footer that floats over it, so the measured
 * height of the scroll view decides how much room is kept free at its end. Choosing stores the
 * restaurant as the selected one and returns to the screen before.
 */
import { type StoreService } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t, type TextKey } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { recordable } from '@/platform/usageMarks';
import { useStoresStore } from '@/stores/useStoresStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCDNImageBodyUtility } from '@/utils/images';
import { sortScheduleUtilityPickUpStore } from '@/utils/storeHours';
import { toSentenceCaseUtility } from '@/utils/texts';

import { getOpenState, OpenState } from '../stores/OpenState';

/**
 * Takes a text key rather than a finished text, translates it and puts it in capitals. The heading
 * role lets screen readers jump from one section to the next.
 */
const Section = ({ title, children }: PropsWithChildren<{ title: TextKey }>) => (
  <View>
    <Text style={styles.bar} role="heading" {...recordable}>
      {t(title).toUpperCase()}
    </Text>
    {children}
  </View>
);

/**
 * The index becomes part of the image's name, such as store-service-0 for the first one, next to
 * the name and the address of the picture. The list uses the service's name as its React key, so
 * names have to differ within a restaurant.
 */
const Service = ({ name, url, index }: Pick<StoreService, 'name' | 'url'> & { index: number }) => (
  <View style={styles.service}>
    <CustomImage
      image={getCDNImageBodyUtility(`store-service-${index}`, name, url)}
      width={32}
      height={32}
      customStyle={styles.serviceIcon}
      placeHolderElement={<Icon name="store" size={32} color={$palette.gray3} />}
    />
    <Text style={styles.serviceName}>{name}</Text>
  </View>
);

/** A restaurant before somebody picks up there: where it is, what it offers, and when it cooks. */
export function PickupStore() {
  const navigation = useNavigation();
  // Missing services give an empty section and a missing address an empty text, so the code below
  // can map and format without checks.
  const {
    distance,
    address = '',
    isOpen,
    services = [],
    store,
    selectedCatalogueId,
    schedules,
    timezone,
  } = useRouteParams('PickupStore');
  // Starts at 0 and is set by the first layout, so the padding at the end appears only then. A
  // scroll view 700 high gets 196 of it, which lets the last row be scrolled clear of the footer.
  const [height, setHeight] = useState(0);

  const onPressStoreCarouselItem = () => {
    // A second quick press would close the screen below, too.
    if (!navigation.isFocused()) return;
    // The selection is written before going back, so the screen below already finds the new
    // restaurant when it is in front again. getState is enough here, since nothing on this screen
    // shows the selected restaurant.
    useStoresStore.getState().setSelectedStore(store);
    navigation.goBack();
  };
  // The hours depend on the catalogue. Without a selected one this is no list at all, and the
  // section shows its heading with no rows.
  const days = selectedCatalogueId && sortScheduleUtilityPickUpStore(schedules, selectedCatalogueId);

  return (
    <View style={styles.page}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        contentContainerStyle={{ paddingBottom: height * 0.28 }}
      >
        <Section title="stores.infoStore">
          <View style={styles.information}>
            <Text style={styles.place}>
              {t('stores.distanceAndAddress', {
                distance: distance ?? '',
                address: toSentenceCaseUtility(address),
              })}
            </Text>
            <OpenState
              isOpen={isOpen}
              text={getOpenState({ isOpen, schedules, timezone }, selectedCatalogueId)}
            />
          </View>
        </Section>
        <Section title="stores.services">
          <View style={styles.services}>
            {services.map(({ name, url }, index) => (
              <Service key={name} name={name} url={url} index={index} />
            ))}
          </View>
        </Section>
        <Section title="common.scheduledTime">
          {(days || []).map(({ day, hours }) => (
            <View key={day} style={styles.day}>
              <Text style={styles.dayName}>{day}</Text>
              <Text style={styles.hours}>{hours}</Text>
            </View>
          ))}
        </Section>
      </ScrollView>
      <SafeAreaView edges={['bottom']} style={styles.footer}>
        <LongButton
          customStyle={styles.choose}
          centerText={t('stores.chooseCurrentRestaurant')}
          onPress={onPressStoreCarouselItem}
          disabled={!store}
        />
      </SafeAreaView>
    </View>
  );
}

/**
 * The template's own scrolling is off because the page has a ScrollView, and its footer has to
 * stay in place while that moves.
 */
export const PickupStoreScreen = () => (
  <ScreenTemplate scrollable={false}>
    <PickupStore />
  </ScreenTemplate>
);

/**
 * Services take a quarter of the width each, so a fifth one wraps to a second row. The hours may
 * shrink and break while the day keeps its width. The footer is taken out of the layout with an
 * absolute position, which is why the scroll view has to leave room for it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    ...$type.label,
    fontFamily: 'bold',
    paddingVertical: $space.s,
    paddingHorizontal: $space.edge,
    backgroundColor: $palette.gray1,
    color: $palette.textBlack,
  },
  information: { gap: $space.s, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  place: { ...$type.body, color: $palette.textBlack },
  services: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: $space.l, rowGap: $space.l },
  service: { width: '25%', alignItems: 'center', gap: $space.xs, paddingHorizontal: $space.xs },
  serviceIcon: { width: 32, height: 32 },
  serviceName: { ...$type.caption, textAlign: 'center', color: $palette.textBlack },
  day: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: $space.m,
    marginHorizontal: $space.edge,
    paddingVertical: $space.m,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
  },
  dayName: { ...$type.body, color: $palette.textBlack },
  hours: { ...$type.label, flexShrink: 1, textAlign: 'right', color: $palette.textBlack },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: $space.l,
    paddingHorizontal: $space.edge,
    borderTopLeftRadius: $radius.large,
    borderTopRightRadius: $radius.large,
    backgroundColor: $palette.white,
    ...$shadow.sheet,
  },
  choose: { backgroundColor: $palette.black2 },
});
