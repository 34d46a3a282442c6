/*
 * Tells the customer that their order stood already, with its details from the checkout store and
 * one button, which hands over to onSeeOrder. Nothing here leaves the page by itself.
 */
import { StyleSheet, View } from 'react-native';

import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';
import { useCheckoutStore } from '@/stores/useCheckoutStore';

import { describeWay } from '../placement/standingOrder';
import { OrderSummary } from './OrderSummary';

/** The order stood already, and goes where it was sent first. It stays until the customer has read it. */
export function OrderElsewhere({ onSeeOrder }: { onSeeOrder: () => void }) {
  // The selector limits new renders to changes of placedOrder. While there is none, the summary is
  // left out, but the message and the button remain.
  const order = useCheckoutStore((state) => state.placedOrder);
  return (
    <MessagePage
      picture={<Picture name="mascot" />}
      title={t('purchaseState.orderStood').toUpperCase()}
      description={t('purchaseState.orderStoodDescription')}
      actions={[{ text: t('purchaseState.seeOrder'), onPress: onSeeOrder, look: 'main' }]}
    >
      <View style={styles.way}>
        {order && <OrderSummary orderDetails={describeWay(order)} animated={false} />}
      </View>
    </MessagePage>
  );
}

const styles = StyleSheet.create({ way: { alignSelf: 'stretch' } });
