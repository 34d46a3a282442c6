/*
 * Shows the consent to the terms and the privacy policies, each linked to its document, while the
 * caller keeps the answer.
 */
import { useNavigation } from '@react-navigation/native';

import { Consent } from '@/components/global/Consent';
import { t } from '@/i18n';
import { useAppParametersStore } from '@/stores/useAppParametersStore';

interface TermsCheckProps {
  termsAccepted: boolean;
  toggleTerms: () => void;
}

/** Whoever pays through PlaceToPay agrees to the brand's terms. */
export function TermsCheck({ termsAccepted, toggleTerms }: TermsCheckProps) {
  const { navigate } = useNavigation();
  // The fallback object is made outside the selector. Made inside, it would be a new object at
  // each call and look like a change in the store.
  const { termsAndConditions = '', privacyPolicies = '' } =
    useAppParametersStore((state) => state.appParameters?.legalTerms) ?? {};
  const link = (headerTitle: string, url: string) => ({
    text: headerTitle,
    // The text of the link also goes along as the title of the page.
    onPress: () => navigate('DocumentWebView', { url, headerTitle }),
  });
  return (
    <Consent
      isGiven={termsAccepted}
      onChange={toggleTerms}
      pieces={[
        { text: `${t('secondStep.readAndAccept')} ` },
        link(t('common.termsAndConditions'), termsAndConditions),
        { text: t('secondStep.and') },
        link(t('common.privacyPolicies'), privacyPolicies),
      ]}
    />
  );
}
