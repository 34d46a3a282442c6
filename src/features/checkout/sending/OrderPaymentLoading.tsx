/*
 * Fills the page while a payment is processed: a looping animation, a title and a notice about how
 * long it takes, with no button to press meanwhile.
 */
import { StyleSheet } from 'react-native';

import working from '@/assets/animations/orderInTheMaking.json';
import { Animation } from '@/components/global/Animation';
import { MessagePage } from '@/components/global/MessagePage';
import { t } from '@/i18n';

export const OrderPaymentLoading = () => (
  <MessagePage
    picture={<Animation source={working} style={styles.picture} isLooping />}
    title={t('purchaseState.processingPayment').toUpperCase()}
    description={t('purchaseState.processDurationNotice')}
  />
);

const styles = StyleSheet.create({ picture: { width: 90, height: 90 } });
