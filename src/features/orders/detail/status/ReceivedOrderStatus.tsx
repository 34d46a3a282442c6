/*
 * Shows that an order has been received: for a pick-up the code to collect it with, for others an
 * animation in a round badge, and the texts of the step below either. Loading the code and
 * retrying it are left to the parent.
 */
import { StyleSheet, View } from 'react-native';

import orderReceived from '@/assets/animations/orderReceived.json';
import { Animation } from '@/components/global/Animation';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { OrderQr, type OrderQrProps } from '../OrderQr';
import { StatusText, statusStyles } from './StatusText';

/**
 * The texts may be missing, since StatusText puts empty ones in their place. The type of the code
 * follows OrderQr, so both change together.
 */
interface ReceivedOrderStatusProps extends Pick<OrderQrProps, 'onRetryQrCode'> {
  title?: string;
  description?: string;
  isPickup: boolean;
  qrUrl: OrderQrProps['qrCodeText'];
  isQrAwaited: boolean;
}

/** The restaurant has the order. */
export const ReceivedOrderStatus = ({
  title,
  description,
  isPickup,
  qrUrl,
  isQrAwaited,
  onRetryQrCode,
}: ReceivedOrderStatusProps) => (
  <View style={statusStyles.column}>
    {isPickup ? (
      <OrderQr qrCodeText={qrUrl} isAwaited={isQrAwaited} onRetryQrCode={onRetryQrCode} />
    ) : (
      <View style={styles.badge}>
        <Animation source={orderReceived} style={styles.animation} />
      </View>
    )}
    <StatusText title={title} description={description} titleStyle={styles.title} />
  </View>
);

/**
 * The animation is 20 larger than the badge in both directions. Centred and clipped by the
 * overflow, it loses 10 on each side and fills the shape to its edge.
 */
const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 200,
    height: 190,
    borderRadius: 100,
    overflow: 'hidden',
    backgroundColor: $palette.gray1,
  },
  animation: { width: 220, height: 210 },
  title: { ...$type.hero, fontSize: 40, lineHeight: 42 },
});
