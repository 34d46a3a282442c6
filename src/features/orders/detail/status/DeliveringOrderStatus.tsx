/*
 * Shows an order under way: a map on top, then for a pick-up the code to collect it with, the
 * texts of the step and, in Argentina, the arrival button. The map is the tracking page if the
 * feature is on and the order carries its address, and otherwise a map drawn from the order's
 * coordinates. DragonTailMap reports back whether its page is visible, and that answer decides
 * whether the texts are needed.
 */
import { type Order } from '@crunvo/records';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/global/Touchable';
import { ARGENTINA } from '@/config/countries';
import { t } from '@/i18n';
import { openMap } from '@/platform/links';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { OrderQr, type OrderQrProps } from '../OrderQr';
import { type Arrival } from '../useArrival';
import { ArrivalButton } from './ArrivalButton';
import { DragonTailMap } from './DragonTailMap';
import { PlacesMap } from './PlacesMap';
import { getRideMap } from './rideMap';
import { StatusText } from './StatusText';

/**
 * Draws nothing while getRideMap lacks a coordinate it needs, which leaves the grey box of the
 * parent. For a delivery the picture is plain; for a pick-up it is wrapped so that a press opens
 * the store in a map app.
 */
function NativeMap({ order, isPickup }: { order: Order | undefined; isPickup: boolean }) {
  const map = getRideMap(order, isPickup);
  const picture = map && <PlacesMap {...map} />;
  if (!map || !isPickup) return picture;
  const { latitude, longitude } = map.store;
  // The name handed to the map app is that of the first store in the cart, with a general word if
  // it has none.
  const name = order?.shoppingCart.stores[0]?.storeName ?? t('common.store');
  return (
    <Touchable
      style={styles.area}
      feedback="none"
      aria-label={t('orderDetails.openMap')}
      onPress={() => openMap(latitude, longitude, name)}
    >
      {picture}
    </Touchable>
  );
}

interface DeliveringOrderStatusProps extends Pick<OrderQrProps, 'onRetryQrCode'> {
  title: string;
  description: string;
  isPickup: boolean;
  qrUrl: OrderQrProps['qrCodeText'];
  isQrAwaited: boolean;
  orderDetails: Order | undefined;
  arrival: Arrival;
}

/** The order is on its way, or waits at the counter. */
export function DeliveringOrderStatus({
  title,
  description,
  isPickup,
  qrUrl,
  isQrAwaited,
  onRetryQrCode,
  orderDetails,
  arrival,
}: DeliveringOrderStatusProps) {
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code);
  const hasTrackingPage = useAppParametersStore(
    ({ appParameters }) => appParameters?.featureFlags?.withDragonTail,
  );
  // With the flag off the address is dropped here, so the rest of the component needs to test only
  // this one value.
  const trackingPage = hasTrackingPage ? orderDetails?.additionalInfo?.dragontail : undefined;
  // Starts as false, so the texts stand below the map while the tracking page loads. They go when
  // it answers true, and come back if a later attempt fails.
  const [isTrackingShown, setTrackingShown] = useState(false);
  return (
    <View style={styles.page}>
      <View style={[styles.map, isPickup && styles.mapAboveCode]}>
        {trackingPage ? (
          <DragonTailMap dragonTailUrl={trackingPage} onAnswer={setTrackingShown} />
        ) : (
          <NativeMap order={orderDetails} isPickup={isPickup} />
        )}
      </View>
      {isPickup && <OrderQr qrCodeText={qrUrl} isAwaited={isQrAwaited} onRetryQrCode={onRetryQrCode} />}
      {/* The tracking page tells both by itself, once it is there. */}
      {!(trackingPage && isTrackingShown) && (
        <View style={styles.texts}>
          <StatusText title={title} description={description} />
        </View>
      )}
      {isPickup && countryCode === ARGENTINA.code && <ArrivalButton arrival={arrival} />}
    </View>
  );
}

/**
 * The maps fill their parent and have no height of their own, so the box must give one: 512, or
 * 240 for a pick-up, where the code needs the room below.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', backgroundColor: $palette.white },
  map: { width: '100%', height: 512, overflow: 'hidden', backgroundColor: $palette.gray10 },
  mapAboveCode: { height: 240 },
  area: StyleSheet.absoluteFill,
  texts: { gap: $space.m, width: '72%', paddingVertical: $space.xl },
});
