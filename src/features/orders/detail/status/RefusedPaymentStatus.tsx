import { View } from 'react-native';

import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';

import { CartButton } from '../../payment/CartButton';
import { StatusText, statusStyles } from './StatusText';

/** The restaurant would wait for a payment that doesn't come. */
export const RefusedPaymentStatus = () => (
  <View style={statusStyles.column}>
    <Picture name="mascotSad" />
    <StatusText
      title={t('purchaseState.paymentRefused')}
      description={t('purchaseState.paymentRefusedDescription')}
    />
    <CartButton />
  </View>
);
