import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Pill } from '@/components/global/Pill';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getPickUpModes, getPickupInPlaceLabelByCountryUtility } from '@/utils/catalogues';

/** Whether the customer eats in the restaurant or takes the food away. The menu is the same. */
export function ChangePickUpMode() {
  const countryCode = useCountriesStore((state) => state.selectedCountry?.code ?? 'EC');
  const { selectedCatalogue, setSelectedCatalogue } = useCataloguesStore();
  const title = t('chooseServiceModal.title');
  return (
    <View style={styles.section}>
      <Text style={styles.title} role="heading" {...recordable}>
        {title.toUpperCase()}
      </Text>
      <View style={styles.choices} role="radiogroup" aria-label={title}>
        {getPickUpModes().map((catalogue) => {
          const isSelected = catalogue.name === selectedCatalogue.name;
          return (
            <Pill
              key={catalogue.name}
              text={getPickupInPlaceLabelByCountryUtility(catalogue, countryCode)}
              isSelected={isSelected}
              iconRight={isSelected ? (color) => <Icon name="check" size={16} color={color} /> : undefined}
              onPress={() => setSelectedCatalogue(catalogue)}
              style={styles.choice}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: $space.l },
  title: { ...$type.subheading, color: $palette.textBlack },
  choices: { flexDirection: 'row', gap: $space.m },
  choice: { flex: 1, paddingHorizontal: $space.s },
});
