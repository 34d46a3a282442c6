import { StyleSheet, View } from 'react-native';

import { DELIVERY } from '@/config/services';
import { usePickUpModes } from '@/features/location/chooser/usePickUpModes';
import { PillAnswers } from '@/features/location/PillQuestion';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { $space } from '@/styles/layout';

/** Lets whoever picks their food up say where they eat it, at the head of the menu. */
export function ChoosePickupMode() {
  const isDelivery = useCataloguesStore((state) => state.selectedCatalogueId === DELIVERY.catalogueId);
  const modes = usePickUpModes();
  if (isDelivery) return null;
  return (
    <View style={styles.row}>
      <PillAnswers {...modes} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: $space.s, paddingHorizontal: $space.l } });
