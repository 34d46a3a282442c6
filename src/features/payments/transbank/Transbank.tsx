/*
 * Shows the page on which a card is inscribed, using the inscription that the payments store held
 * when the screen first rendered. Each address the page moves to passes through one handler, which
 * waits for the confirmation address and then starts a timer that leads back. However the screen
 * goes, the flag that opens it is lowered and the cached cards are invalidated.
 */
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { useWhenGone } from '@/components/global/useWhenGone';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { type WebPageProps } from '@/platform/webPages';
import { transbankCardsKey } from '@/services/payments/transbank/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { usePaymentsStore } from '@/stores/usePaymentsStore';

import { ProviderPage } from '../ProviderPage';
import { genTransBankPageHTMLHelper } from './inscriptionPage';

/** The customer reads what has come of it, and the page closes. */
const readingTime = 6000;

/** Where the customer inscribes a card with Transbank. */
export function TransbankScreen() {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const cache = useQueryClient();
  const uid = useAuthStore((state) => state.uid);
  // A further one that is ready later doesn't replace the page under the customer's fingers.
  const [{ transbankInscriptionInfo: inscription, setTranskbankInscriptionRedirection }] = useState(
    usePaymentsStore.getState,
  );
  // In a ref, because starting or clearing the timer must not render the page again.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Unmounting drops a pending return, so the timer never outlives the screen.
  useEffect(() => () => clearTimeout(timer.current), []);

  useWhenGone(() => {
    // The same page doesn't open again.
    setTranskbankInscriptionRedirection(false);
    // Marks the cached cards as stale, which makes `useReadCards` fetch them again instead of
    // giving the list from before the inscription.
    void cache.invalidateQueries({ queryKey: transbankCardsKey(uid) });
  });

  const follow: WebPageProps['onNavigate'] = ({ url }) => {
    // Any other address belongs to the steps before the result and leaves the screen open.
    if (!url.includes(`${settings.API_URL}/api/payment-inscriptions/confirmation`)) return;
    // The confirmation can be reported more than once. Each report starts the wait anew: with one
    // at 0 s and another at 2 s, the page closes at 8 s.
    clearTimeout(timer.current);
    // Goes back only while this screen is in front, so nobody who has moved on is pulled away.
    timer.current = setTimeout(() => navigation.isFocused() && navigation.goBack(), readingTime);
  };
  // Stands below all hooks, since they have to run in the same order in every render.
  if (!inscription?.tbkWebpayUrl) return null;
  const { tbkWebpayUrl, tbkUser } = inscription;
  return (
    <ScreenTemplate scrollable={false}>
      <View style={{ height: top }} />
      <ProviderPage
        name={t('checkout.providerMethods.transbank')}
        html={genTransBankPageHTMLHelper(tbkWebpayUrl, tbkUser)}
        onNavigate={follow}
      />
    </ScreenTemplate>
  );
}
