import { StyleSheet, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Pill } from '@/components/global/Pill';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { $space } from '@/styles/layout';
import { getPickUpModes, getPickupInPlaceLabelByCountryUtility } from '@/utils/catalogues';

/** Whether what is picked up is eaten in the restaurant or taken away. The menu is the same. */
export function ChoosePickupMode() {
  const { code } = useCountriesStore(orDefaultCountry);
  const { selectedCatalogue, setSelectedCatalogue } = useCataloguesStore();
  if (selectedCatalogue.catalogueId === DELIVERY.catalogueId) return null;
  return (
    <View style={styles.row} role="radiogroup" aria-label={t('chooseServiceModal.title')}>
      {getPickUpModes().map((mode) => {
        const isSelected = mode.name === selectedCatalogue.name;
        return (
          <Pill
            key={mode.name}
            text={getPickupInPlaceLabelByCountryUtility(mode, code)}
            isSelected={isSelected}
            onPress={() => setSelectedCatalogue(mode)}
            iconRight={isSelected ? (color) => <Icon name="check" size={16} color={color} /> : undefined}
            style={styles.mode}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: $space.m, paddingVertical: $space.s, paddingHorizontal: $space.l },
  mode: { flex: 1 },
});
