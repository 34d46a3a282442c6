/*
 * Shows the store of an order on a map, with a button that opens the place in a map app. Position
 * and region come from the helpers in rideMap, and the drawing from PlacesMap.
 */
import { type Order } from '@crunvo/records';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { openMap } from '@/platform/links';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { PlacesMap } from './PlacesMap';
import { getStorePoint, getStoreRegion } from './rideMap';

/** Where an order is collected, with the way there. */
export function StoreMap({ order }: { order: Order | undefined }) {
  const store = getStorePoint(order);
  // Coordinates that are missing, unreadable or 0 give no point, and then nothing is drawn, not
  // even an empty box.
  if (!store) return null;
  const { latitude, longitude } = store;
  const name = order?.shoppingCart.stores[0]?.storeName ?? t('common.store');
  return (
    <View style={styles.area}>
      <PlacesMap region={getStoreRegion(store, 0.015)} store={store} />
      <Button
        viewStyle={styles.button}
        textStyle={styles.text}
        iconLeft={<Icon name="direction" size={20} />}
        onPress={() => openMap(latitude, longitude, name)}
      >
        {t('orderDetails.openMap')}
      </Button>
    </View>
  );
}

/**
 * The map fills the area behind, and flex-end puts the button at its lower edge. With a span of
 * 0.015 the region's centre lies 0.0025 degrees north of the store, so the pin sits below the
 * middle.
 */
const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: 240,
    padding: $space.m,
    overflow: 'hidden',
    backgroundColor: $palette.gray10,
  },
  button: { borderRadius: $radius.pill, backgroundColor: $palette.white, ...$shadow.floating },
  text: { color: $palette.textBlack },
});
