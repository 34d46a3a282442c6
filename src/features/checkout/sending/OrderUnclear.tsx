/*
 * Shows a full-page message for an order whose outcome is unknown, with one button that opens the
 * order history. If a payment was under way, the title speaks of its validation, otherwise of an
 * order that may not exist. The code beneath is the same `lost` value that makes `useSendingOrder`
 * choose this page.
 */
import { StyleSheet, Text } from 'react-native';

import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { lost } from '../placement/lostAnswers';
import { openHistory } from '../placement/waysOut';

/** Nobody knows whether the kitchen has the order, or whether it is paid: only the customer's orders can tell. */
export const OrderUnclear = ({ isBeingPaid }: { isBeingPaid: boolean }) => (
  <MessagePage
    picture={<Picture name="mascotSad" />}
    title={t(
      isBeingPaid ? 'purchaseState.validatingPayment' : 'purchaseState.errors.orderMayNotBeenCreated',
    ).toUpperCase()}
    description={t('purchaseState.errors.contactSupport')}
    actions={[{ text: t('purchaseState.verifyOrderHistory'), onPress: openHistory, look: 'main' }]}
  >
    <Text style={styles.code}>{lost}</Text>
  </MessagePage>
);

const styles = StyleSheet.create({ code: { ...$type.body, color: $palette.gray4 } });
