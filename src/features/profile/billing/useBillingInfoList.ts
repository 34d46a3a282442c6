import { type BillingData } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useIsMutating } from '@tanstack/react-query';
import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import {
  billingDataKey,
  useDeleteBillingData,
  useFetchBillingData,
  usePutBillingData,
} from '@/services/billingData/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useBillingDataStore } from '@/stores/useBillingDataStore';

/** The records for invoices, and what a customer can do with them. */
export function useBillingInfoList() {
  const navigation = useNavigation();
  const { uid, isRegistered } = useCustomer();
  const { data: records, isFetching, refetch } = useFetchBillingData();
  const { mutateAsync: deleteBillingData } = useDeleteBillingData();
  const { mutateAsync: putBillingData } = usePutBillingData();
  const isChoiceSaved = useIsMutating({ mutationKey: billingDataKey(uid) }) === 0;
  const { running, run } = useOneAtATime<'removal'>();

  const handleDelete = (id: number) =>
    deleteBillingData(id).then(
      () => Toast.show({ type: 'success', text1: t('billingInfo.deleteSuccess') }),
      () => Toast.show({ type: 'error', text1: t('errors.billingData.deleteBillingData') }),
    );

  return {
    /** An anonymous customer can't save any. */
    records: isRegistered ? records : [],
    isLoading: isFetching || running === 'removal',
    readAgain: () => void refetch(),
    remove: (id: number) => run('removal', () => handleDelete(id)),
    /** The invoice names this record from now on. */
    choose: (record: BillingData) => {
      // A second tap comes when the screen is already leaving.
      if (!navigation.isFocused()) return;
      useBillingDataStore.getState().setSelectedBillingData(record);
      navigation.goBack();
      // Until the last choice is saved, the list names the default before it.
      if (record.default && isChoiceSaved) return;
      putBillingData({ ...record, default: true }).catch(() =>
        Toast.show({ type: 'info', text1: t('billingInfo.failUpdateBillingData') }),
      );
    },
  };
}
