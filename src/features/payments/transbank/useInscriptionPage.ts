import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { usePaymentsStore } from '@/stores/usePaymentsStore';

/** Opens Transbank's page once for each inscription that has begun, unless the customer is busy elsewhere by then. */
export function useInscriptionPage(isWanted: boolean): void {
  const navigation = useNavigation();
  const { transbankInscriptionInfo, transkbankInscriptionRedirection } = usePaymentsStore();
  const isReady = isWanted && transkbankInscriptionRedirection && !!transbankInscriptionInfo?.tbkWebpayUrl;
  useEffect(() => {
    if (isReady && navigation.isFocused()) navigation.navigate('Transbank');
  }, [isReady, navigation]);
}
