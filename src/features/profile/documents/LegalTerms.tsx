/*
 * Lists links to the legal documents and opens the chosen one in the app's web view. A fixed table
 * says which documents there can be, under which label and in which order; the app parameters say
 * which of them have an address. A row is left out where the address is missing, so nothing here
 * has to change when a country lacks a document.
 */
import { type LegalTerms as Links } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { Touchable } from '@/components/global/Touchable';
import { t, type TextKey } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * The type allows only keys of the links other than modal. The label serves both as the row's text
 * and as the header title of the opened document. A further document needs an entry here to be
 * shown.
 */
const documents: [keyof Omit<Links, 'modal'>, TextKey][] = [
  ['termsAndConditions', 'common.termsAndConditions'],
  ['promoTermsAndConditions', 'common.promoTermsAndConditions'],
  ['personalDataProcessingPolicy', 'common.personalDataProcessingPolicy'],
  ['privacyPolicies', 'common.privacyPolicies'],
];

/** The legal documents of the country, as many as it has. */
export function LegalTerms() {
  const { navigate } = useNavigation();
  // This is undefined until the parameters are in the store, and then only the heading is drawn.
  const links = useAppParametersStore((state) => state.appParameters?.legalTerms);
  return (
    <View style={styles.page}>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('profile.terms').toUpperCase()}
      </Text>
      {documents.map(([name, label]) => {
        const url = links?.[name];
        return (
          url && (
            <Touchable
              key={name}
              role="link"
              style={styles.row}
              onPress={() => navigate('DocumentWebView', { url, headerTitle: t(label) })}
            >
              <Text style={styles.label} {...recordable}>
                {t(label)}
              </Text>
              <Icon name="right" size={20} color={$palette.gray3} />
            </Touchable>
          )
        );
      })}
    </View>
  );
}

export const LegalTermsScreen = () => (
  <ScreenTemplate>
    <LegalTerms />
  </ScreenTemplate>
);

const styles = StyleSheet.create({
  page: { paddingVertical: $space.l, paddingHorizontal: $space.edge },
  title: { ...$type.title, marginBottom: $space.m, color: $palette.textBlack },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    minHeight: 60,
    borderBottomWidth: 1,
    borderBottomColor: $palette.gray2,
  },
  label: { ...$type.body, flex: 1, color: $palette.textBlack },
});
