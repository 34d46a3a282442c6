/*
 * Fills the shared header for the menu screens from two stores: the selected catalogue decides
 * between delivery and pickup, and the app parameters may give pickup a name of its own.
 */
import { type NativeStackHeaderProps } from '@react-navigation/native-stack';

import { HeaderScreen, type HeaderScreenProps } from '@/components/global/HeaderScreen';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';

import { navigationRef } from './navigationRef';
import { type ComingFrom } from './routes';

type MenuHeaderProps = Pick<NativeStackHeaderProps, 'navigation' | 'route'> & Partial<HeaderScreenProps>;

/** The header of the menu: the service, where the food comes from or goes to, and the way to change both. */
export function MenuHeader({ navigation, route, showReminder, ...buttons }: MenuHeaderProps) {
  // Any catalogue other than the delivery one is shown as pickup.
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  const pickUpName = useAppParametersStore(
    (state) => state.appParameters?.servicesAvailability?.pickup?.name,
  );
  // The buttons are spread last, so what a caller passes wins over the values here. showReminder
  // is taken out of them beforehand, or the spread would bring the reminder back for delivery.
  return (
    <HeaderScreen
      primaryTitle={isDelivery ? t('common.delivery') : pickUpName || t('common.pickup')}
      onPressLeftButton={() => navigation.goBack()}
      showLocation
      onPressTitleButton={() =>
        navigationRef.navigate('ChangeCatalogueAndAddress', { comingFrom: route.name as ComingFrom })
      }
      showDeliveryIcon={isDelivery}
      showReminder={showReminder && !isDelivery}
      {...buttons}
    />
  );
}
