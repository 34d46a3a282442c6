/*
 * Gives the current screen a MenuHeader built from the values passed in, and returns whether other
 * messages should still wait for its reminder. The two are joined by isReminded: the header calls
 * onReminderGone, the state changes, and the hook's caller is drawn again with false. Nothing sets
 * it back while that caller stays mounted.
 */
import { useNavigation } from '@react-navigation/native';
import { type NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useLayoutEffect, useState } from 'react';

import { type HeaderScreenProps } from '@/components/global/HeaderScreen';
import { DELIVERY } from '@/config/services';
import { MenuHeader } from '@/navigation/MenuHeader';
import { useCataloguesStore } from '@/stores/useCataloguesStore';

type Extras = Pick<
  HeaderScreenProps,
  'onPressRightButton' | 'rightImage' | 'rightLabel' | 'reminderDistance'
>;

/**
 * Adds to the header of the menu what the menu knows. Tells whether its reminder is still to be read: whatever else there
 * is to say waits.
 */
export function useMenuHeader({
  onPressRightButton,
  rightImage,
  rightLabel,
  reminderDistance,
}: Extras): boolean {
  const navigation = useNavigation();
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  const [isReminded, setIsReminded] = useState(false);

  // A layout effect, so that the header is set before the screen is painted. Callers should keep
  // onPressRightButton stable: a new function on each render sets the options each time.
  useLayoutEffect(() => {
    navigation.setOptions({
      header: (screen: NativeStackHeaderProps) => (
        <MenuHeader
          {...screen}
          showReminder={reminderDistance !== undefined}
          reminderDistance={reminderDistance}
          onReminderGone={() => setIsReminded(true)}
          onPressRightButton={onPressRightButton}
          rightImage={rightImage}
          rightLabel={rightLabel}
        />
      ),
    });
  }, [navigation, reminderDistance, onPressRightButton, rightImage, rightLabel]);
  // In the delivery catalogue nothing waits, whether or not the reminder has gone.
  return !isDelivery && !isReminded;
}
