/*
 * Puts one consent sentence together from translated pieces, two of which are links to documents.
 * Plain, bold and linked pieces are read in the order of the array, so moving one changes the
 * sentence. An account changes the opening words; the rest is the same for everybody.
 */
import { useNavigation } from '@react-navigation/native';

import { Consent } from '@/components/global/Consent';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { useCustomer } from '@/services/useCustomer';
import { useAppParametersStore } from '@/stores/useAppParametersStore';

interface TermsAndConditionsProps {
  /**
   * The caller holds the answer. A press is reported through `toggleDunaTerms`, and the box
   * changes when this prop does.
   */
  isAccepted: boolean;
  toggleDunaTerms: (isAccepted: boolean) => void;
}

/** In Ecuador, payments are handled with DeUna, which needs the customer's data. */
export function TermsAndConditions({ isAccepted, toggleDunaTerms }: TermsAndConditionsProps) {
  const { navigate } = useNavigation();
  const { isRegistered } = useCustomer();
  const termsAndConditions = useAppParametersStore(
    (state) => state.appParameters?.legalTerms?.termsAndConditions ?? '',
  );
  // `onPress` is what makes a piece a link; the test beside this component finds the DeUna piece
  // by that role.
  const link = (text: string, url: string) => ({ text, onPress: () => navigate('DocumentWebView', { url }) });
  return (
    <Consent
      isGiven={isAccepted}
      onChange={toggleDunaTerms}
      pieces={[
        {
          text: isRegistered
            ? t('secondStep.readAndAccept') + t('secondStep.the')
            : `${t('checkout.terms.acceptOnlyForThisPurchase')} `,
        },
        {
          text: [
            t('secondStep.termAndConditions'),
            t('secondStep.and'),
            t('secondStep.privacyPolicyDeUna'),
            t('secondStep.of'),
          ].join(''),
          isBold: true,
        },
        link(t('common.CRUNVO'), termsAndConditions),
        { text: t('secondStep.and'), isBold: true },
        link(t('common.DeUna'), settings.DE_UNA_LEGAL_URL),
      ]}
    />
  );
}
