/*
 * Draws the two small texts at the foot of a product: a note on the pieces and a line that leads
 * to the legal terms. Both are chosen by country, and the note by service too.
 */
import { type CountryCode } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';

import { DELIVERY } from '@/config/services';
import { t, type TextKey } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** Where the customer gets the pieces that they have been promised. */
const countriesWithFixedDeliveries: CountryCode[] = ['AR', 'CL'];

/** Tells that the restaurant decides which pieces it packs. */
export function DeliveryNote() {
  const { code } = useCountriesStore(orDefaultCountry);
  const isDelivery = useCataloguesStore(
    ({ selectedCatalogueId }) => selectedCatalogueId === DELIVERY.catalogueId,
  );
  // Both conditions must hold: in AR the note is missing for delivery but shown for pick-up, and
  // in EC it is shown for both.
  if (isDelivery && countriesWithFixedDeliveries.includes(code)) return null;
  return (
    <Text style={styles.note} {...recordable}>
      {t('common.deliveryInfo')}
    </Text>
  );
}

/**
 * Each pair is in the order in which it is read out, joined by the text for "and".
 */
const documents: Record<'CO' | 'others', [TextKey, TextKey]> = {
  CO: ['common.privacyPolicies', 'common.personalDataProcessingPolicy'],
  others: ['common.termsAndConditions', 'common.privacyPolicies'],
};

/** What the customer agrees to by ordering. */
export function LegalLine() {
  const navigation = useNavigation();
  const { code } = useCountriesStore(orDefaultCountry);
  // Any country but CO falls to the common pair, so a new one needs no entry here.
  const [first, second] = documents[code === 'CO' ? 'CO' : 'others'];
  return (
    <Text style={styles.note} role="link" onPress={() => navigation.navigate('LegalTerms')} {...recordable}>
      {t('common.acceptingTerms')}
      <Text style={styles.documents}>{t(first) + t('common.and') + t(second)}</Text>
    </Text>
  );
}

/**
 * Documents stand out from the note around them by their own type and a darker colour; the press
 * belongs to the whole line.
 */
const styles = StyleSheet.create({
  note: { ...$type.small, color: $palette.gray4 },
  documents: { ...$type.smallLabel, color: $palette.textBlack },
});
