/*
 * Lays out the screen on which a map is moved under a fixed pin until the pin marks the right
 * place. ChooseLocationMap owns the ref to the map and hands it to useChooseLocationMap, which
 * keeps the state and moves the map through that ref. What the map reports goes into the hook's
 * handlers, and the name of the place, the coverage and the busy states come back as props for the
 * bars and buttons. The search opens in a modal above it all and ends in the same hook.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/global/Button';
import { CustomModal } from '@/components/global/CustomModal';
import { Icon } from '@/components/global/Icon';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { type MapHandle, MapView } from '@/platform/places/map';
import { $radius, $shadow, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { PlaceSearch, type PlaceSearchProps } from '../placeSearch/PlaceSearch';
import { SearchBar } from '../placeSearch/SearchBar';
import { CentrePin } from './CentrePin';
import { useChooseLocationMap } from './useChooseLocationMap';

interface MessageBarProps {
  /**
   * Empty at the start, unless the map was opened with the name of a place.
   */
  placeText: string;
  isOutOfCoverage: boolean;
}

/**
 * Missing coverage takes precedence over the name of the place. With nothing to say, only the dark
 * back is left out: the status element stays mounted, so that a later text is a change within it.
 * Touches pass through to the map.
 */
const MessageBar = ({ placeText, isOutOfCoverage }: MessageBarProps) => {
  const message = isOutOfCoverage ? t('errors.outOfCoverage.title') : placeText;
  return (
    <View style={styles.message} pointerEvents="none" role="status">
      {message !== '' && <View style={[styles.messageBack, isOutOfCoverage && styles.error]} />}
      <Text style={styles.messageText} numberOfLines={1}>
        {message}
      </Text>
    </View>
  );
};

interface SearchModalProps extends Pick<PlaceSearchProps, 'onChoose'> {
  visible: boolean;
  onClose: () => void;
}

/**
 * Only closes by itself through onClose. A choice is passed on as it is, and the hook closes the
 * modal once the choice has details to go to.
 */
const SearchModal = ({ visible, onClose, onChoose }: SearchModalProps) => (
  <CustomModal visible={visible} name={t('chooseLocationMap.searchLocation')} onClose={onClose}>
    <SafeAreaView style={styles.searchPage}>
      <PlaceSearch
        placeholder={t('chooseLocationMap.searchLocation')}
        autoFocus
        left={
          <Touchable drawnSize={24} onPress={onClose} aria-label={t('spoken.close')}>
            <Icon name="close" />
          </Touchable>
        }
        onChoose={onChoose}
      />
    </SafeAreaView>
  </CustomModal>
);

export function ChooseLocationMap() {
  const { bottom } = useSafeAreaInsets();
  // Null until the map is mounted, so the hook checks it before each use.
  const map = useRef<MapHandle>(null);
  const picker = useChooseLocationMap(map);
  const { placeText, isOutOfCoverage, isConfirming } = picker;

  // The pin and the map must share mapArea. The pin stands at 50% of its parent, so beside the
  // search bar, in the outer view, it would miss the map's centre by half the height of that bar.
  // The siblings after MapView are drawn over it, so their order counts too. The confirm button
  // turns to the error colour only without coverage; while it is confirming or the map moves, it
  // is disabled but keeps its look.
  return (
    <View style={styles.screen}>
      <View style={styles.searchBar}>
        <SearchBar text={placeText} onPress={() => picker.setIsSearching(true)} />
      </View>
      <View style={styles.mapArea}>
        <MapView
          ref={map}
          style={StyleSheet.absoluteFill}
          initialRegion={picker.startRegion}
          showsCustomer
          // What is being confirmed stays where it is.
          isTouchable={!isConfirming}
          onPressIn={picker.onMapHold}
          onPressOut={picker.onMapRelease}
          onRegionChangeStart={picker.onRegionChangeStart}
          onRegionChangeComplete={picker.onRegionChange}
        />
        <CentrePin isLifted={picker.isPinLifted} />
        <MessageBar placeText={placeText} isOutOfCoverage={isOutOfCoverage} />
        <Button
          viewStyle={styles.position}
          textStyle={styles.positionText}
          iconLeft={<Icon name="locate" size={20} color={$palette.red1} />}
          isLoading={picker.isLocating}
          disabled={isConfirming}
          // Faded, it would let the map shine through.
          disabledStyle={null}
          onPress={picker.onPressCurrentPlace}
        >
          {t('chooseLocationMap.useMyLocation')}
        </Button>
        <Button
          viewStyle={[styles.confirm, { bottom: bottom + $space.edge }]}
          disabledStyle={isOutOfCoverage && styles.error}
          // What lies under the pin is known once the map rests.
          disabled={isOutOfCoverage || isConfirming || picker.isMoving}
          isLoading={isConfirming}
          loaderColor={$palette.white}
          onPress={picker.onPressChooseLocation}
        >
          {t(isOutOfCoverage ? 'errors.outOfCoverage.title' : 'chooseLocationMap.confirmLocation')}
        </Button>
      </View>
      <SearchModal
        visible={picker.isSearching}
        onClose={() => picker.setIsSearching(false)}
        onChoose={picker.onPressOptionSearcher}
      />
    </View>
  );
}

/**
 * The map takes its height from the flex styles and handles drags itself, so the template around
 * it must not scroll.
 */
export const ChooseLocationMapScreen = () => (
  <ScreenTemplate scrollable={false}>
    <View style={styles.screen}>
      <ChooseLocationMap />
    </View>
  </ScreenTemplate>
);

/**
 * The message bar is at least 36 high and the position button starts at 52, which leaves 16
 * between them at that height. messageBack is a layer of its own because an opacity on the bar
 * would fade the text as well. The error style comes later in the arrays than the colour it
 * replaces, both behind the message and on the confirm button.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  searchBar: { paddingVertical: $space.s, paddingHorizontal: $space.edge },
  mapArea: { flex: 1, overflow: 'hidden', backgroundColor: $palette.gray10 },
  message: { position: 'absolute', top: 0, left: 0, right: 0, minHeight: 36, justifyContent: 'center' },
  messageBack: { ...StyleSheet.absoluteFill, opacity: 0.85, backgroundColor: $palette.black2 },
  messageText: {
    ...$type.smallLabel,
    paddingVertical: $space.s,
    paddingHorizontal: $space.edge,
    textAlign: 'center',
    color: $palette.white,
  },
  error: { backgroundColor: $palette.error },
  position: {
    position: 'absolute',
    top: 52,
    alignSelf: 'center',
    minHeight: $touchSize,
    paddingVertical: $space.s,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
    ...$shadow.floating,
  },
  positionText: { ...$type.smallLabel, color: $palette.textBlack },
  confirm: {
    position: 'absolute',
    left: $space.edge,
    right: $space.edge,
    minHeight: 54,
    borderRadius: $radius.pill,
    backgroundColor: $palette.red1,
    ...$shadow.floating,
  },
  searchPage: { flex: 1, backgroundColor: $palette.white },
});
