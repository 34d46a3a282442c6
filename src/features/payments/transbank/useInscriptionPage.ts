import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { usePaymentsStore } from '@/stores/usePaymentsStore';

/** Opens Transbank's page once for each inscription that has begun. */
export function useInscriptionPage(isWanted: boolean): void {
  const { navigate } = useNavigation();
  const { transbankInscriptionInfo, transkbankInscriptionRedirection } = usePaymentsStore();
  const isReady = isWanted && transkbankInscriptionRedirection && !!transbankInscriptionInfo?.tbkWebpayUrl;
  useEffect(() => {
    if (isReady) navigate('Transbank');
  }, [isReady, navigate]);
}
