import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';

import { HeaderScreen, type HeaderScreenProps } from '@/components/global/HeaderScreen';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';

type Extras = Pick<
  HeaderScreenProps,
  'onPressRightButton' | 'rightImage' | 'rightLabel' | 'showReminder' | 'reminderDistance'
>;

/**
 * The header of the menu: the service, where the food comes from or goes to, and the way to change both. Tells whether its
 * reminder is still to be read: whatever else there is to say waits.
 */
export function useMenuHeader(
  screen: 'CategoriesHome' | 'ProductsHome',
  { onPressRightButton, rightImage, rightLabel, showReminder, reminderDistance }: Extras = {},
): boolean {
  const navigation = useNavigation();
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  const pickUpName = useAppParametersStore(
    (state) => state.appParameters?.servicesAvailability?.pickup?.name,
  );
  const [isReminded, setIsReminded] = useState(false);
  const title = isDelivery ? t('common.delivery') : pickUpName || t('common.pickup');

  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => (
        <HeaderScreen
          primaryTitle={title}
          onPressLeftButton={() => navigation.goBack()}
          showLocation
          onPressTitleButton={() => navigation.navigate('ChangeCatalogueAndAddress', { comingFrom: screen })}
          showDeliveryIcon={isDelivery}
          showReminder={showReminder && !isDelivery && reminderDistance !== undefined}
          reminderDistance={reminderDistance}
          onReminderGone={() => setIsReminded(true)}
          onPressRightButton={onPressRightButton}
          rightImage={rightImage}
          rightLabel={rightLabel}
        />
      ),
    });
  }, [
    navigation,
    screen,
    title,
    isDelivery,
    showReminder,
    reminderDistance,
    onPressRightButton,
    rightImage,
    rightLabel,
  ]);
  return showReminder === true && !isDelivery && !isReminded;
}
