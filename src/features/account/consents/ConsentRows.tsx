/*
 * Draws three consents as rows of the surrounding form, tied to it by the names `terms`, `policy`
 * and `notifications`. The words come from the translations and the store's own addresses from the
 * app parameters, while DeUna's address is handed in. A pressed link only passes its address to
 * `openDocument`; the ticks go straight into the form through ConsentRow.
 */
import { t } from '@/i18n';
import { useAppParametersStore } from '@/stores/useAppParametersStore';

import { ConsentRow } from './ConsentRow';

export interface ConsentRowsProps {
  /** DeUna's own documents. */
  deUnaUrl: string;
  openDocument: (url: string) => void;
}

/** What customers agree to outside Ecuador: all terms at once, all policies at once, and to hear of promotions. */
export function ConsentRows({ deUnaUrl, openDocument }: ConsentRowsProps) {
  // The app parameters may not be there yet: `?? {}` keeps this line from throwing, and the
  // defaults give `openDocument` a string even then.
  const { termsAndConditions = '', privacyPolicies = '' } =
    useAppParametersStore((state) => state.appParameters?.legalTerms) ?? {};
  const bold = (text: string) => ({ text, isBold: true });
  const link = (text: string, url: string) => ({ text, onPress: () => openDocument(url) });
  return (
    <>
      <ConsentRow
        name="terms"
        pieces={[
          { text: t('secondStep.readAndAccept') + t('secondStep.the') },
          bold(t('secondStep.termAndConditions') + t('secondStep.of')),
          link(t('common.CRUNVO'), termsAndConditions),
        ]}
      />
      <ConsentRow
        name="policy"
        pieces={[
          { text: t('secondStep.readAndAccept') + t('secondStep.the2') },
          bold(t('secondStep.privacyPolicyDeUna') + t('secondStep.of')),
          link(t('common.CRUNVO'), privacyPolicies),
          bold(t('secondStep.and')),
          link(t('common.DeUna'), deUnaUrl),
        ]}
      />
      <ConsentRow
        name="notifications"
        pieces={[{ text: t('secondStep.receivePromotionsEmailsAndNotifications') }]}
      />
    </>
  );
}
