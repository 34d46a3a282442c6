import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { t } from '@/i18n';

/** The menu has nothing to offer now, or couldn't be read. */
export const EmptyProductsByCategoryList = ({ onRefresh }: { onRefresh: () => void }) => (
  <MessagePage
    picture={<Picture name="mealBox" width={200} />}
    title={t('products.emptyProductsTitle').toUpperCase()}
    description={t('products.emptyProductsDescription')}
    actions={[{ text: t('common.tryAgain'), onPress: onRefresh, look: 'dark' }]}
  />
);
