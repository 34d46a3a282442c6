import { t } from '@/i18n';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { getPickUpModes, getPickupInPlaceLabelByCountryUtility } from '@/utils/catalogues';

import { type PillQuestionProps } from '../PillQuestion';

/** Whether the customer eats in the restaurant or takes the food away. The menu is the same. */
export function usePickUpModes(): PillQuestionProps {
  const { code } = useCountriesStore(orDefaultCountry);
  const { selectedCatalogue, setSelectedCatalogue } = useCataloguesStore();
  return {
    title: t('chooseServiceModal.title'),
    answers: getPickUpModes().map((catalogue) => ({
      text: getPickupInPlaceLabelByCountryUtility(catalogue, code),
      isSelected: catalogue.name === selectedCatalogue.name,
      onPress: () => setSelectedCatalogue(catalogue),
    })),
    isTicked: true,
  };
}
