/*
 * Shows a picture and a title for an order that succeeded, without any actions.
 */
import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';

export const OrderResolved = () => (
  <MessagePage picture={<Picture name="mascot" />} title={t('common.orderSucceed').toUpperCase()} />
);
