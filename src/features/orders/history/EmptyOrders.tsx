/*
 * Fills the page with a picture, an invitation to order and a button that leads to CategoriesHome.
 * It reads no data itself: whoever renders it must already know that there is nothing to list.
 */
import { useNavigation } from '@react-navigation/native';

import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';

/** For whoever has no order yet, or none of a kind. */
export function EmptyOrders() {
  const { navigate } = useNavigation();
  return (
    <MessagePage
      picture={<Picture name="order" />}
      title={t('profile.tryTheNewCRUNVOFlavor').toUpperCase()}
      description={t('profile.makeFirstOrder')}
      actions={[{ look: 'dark', text: t('profile.watchMenu'), onPress: () => navigate('CategoriesHome') }]}
    />
  );
}
