/*
 * Turns the submitted billing form into a created or updated record, then closes the screen. The
 * presence of billingData picks the path: the same submit handler either posts a new record or
 * puts the changed one. Failures of both calls end in one place, where the complaints are put on
 * the fields they concern or shown as a toast. The hook reads the form from context, so it must be
 * called beneath a FormProvider.
 */
import { type ApiErrorBody, type BillingData } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useFormContext, useFormState } from 'react-hook-form';
import Toast from 'react-native-toast-message';

import {
  logAddBillingInfoUtility,
  logBrazeBillingInfoAddedUtility,
  logUpdateBillingInfoUtility,
} from '@/analytics';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { useFetchBillingData, usePostBillingData, usePutBillingData } from '@/services/billingData/hooks';
import { type BillingFormValues } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

type Field = keyof BillingFormValues;

interface Saving {
  /** The record that is changed; without one, a new record is made. */
  billingData?: BillingData;
  /**
   * Complaints about a field that is not listed here go to a toast, as an error set on it would
   * have no place to show.
   */
  visibleFields: Field[];
  setIsLoading: (isLoading: boolean) => void;
}

/** Saves the form around it as a record for invoices, and leaves the screen. */
export function useSaveBillingData({ billingData, visibleFields, setIsLoading }: Saving) {
  const navigation = useNavigation();
  const { handleSubmit, setError } = useFormContext<BillingFormValues>();
  const { isDirty, touchedFields } = useFormState<BillingFormValues>();
  const { id, name: countryName } = useCountriesStore(orDefaultCountry);
  const { data: records = [] } = useFetchBillingData();
  const { mutateAsync: postBillingData } = usePostBillingData();
  const { mutateAsync: putBillingData } = usePutBillingData();
  const { run } = useOneAtATime<'save'>();

  const createBillingData = async ({ lastName, address, ...values }: BillingFormValues) => {
    // The form asks for two names, the record holds one: "Ana" and "Ruiz" become "Ana Ruiz".
    // lastName is taken out of the values, so it is not sent by itself.
    const name = `${values.name} ${lastName}`;
    await postBillingData({
      ...values,
      name,
      nickname: name,
      address: address.trim(),
      default: true,
      country: { id, name: countryName },
    });
    logAddBillingInfoUtility(name);
    logBrazeBillingInfoAddedUtility();
  };

  const updateBillingData = async (record: BillingData, values: BillingFormValues) => {
    // Nothing was changed, so no request is sent; save still goes on to leave the screen.
    if (!isDirty) return;
    // The order counts: form values override the record, and the keys below them override both.
    // The record keeps its own country, and the selected one only fills a gap. If no records are
    // loaded, this one becomes the default whatever the form says.
    await putBillingData({
      ...record,
      ...values,
      address: values.address.trim(),
      country: { id: record.country?.id ?? id, name: record.country?.name ?? countryName },
      default: records.length > 0 ? values.default : true,
    });
    logUpdateBillingInfoUtility(values.name, Object.keys(touchedFields));
  };

  /** Each refused field says why. What the customer can't see there is told them otherwise. */
  const tellRefusal = (failure: unknown) => {
    // A failure that is null or carries no warnings gives an empty list, and so ends in the
    // general toast.
    const { warning = [] } = (failure ?? {}) as Partial<ApiErrorBody>;
    const refused = warning.filter(({ field }) => visibleFields.includes(field as Field));
    for (const { field, value } of refused)
      setError(field as Field, { message: value }, { shouldFocus: true });
    if (refused.length > 0) return;
    const otherwise = t(
      billingData ? 'errors.billingData.updateBillingData' : 'errors.billingData.saveBillingData',
    );
    Toast.show({ type: 'error', text1: warning[0]?.value ?? otherwise });
  };

  const save = async (values: BillingFormValues) => {
    setIsLoading(true);
    try {
      await (billingData ? updateBillingData(billingData, values) : createBillingData(values));
      // Whoever has left meanwhile is somewhere else.
      if (navigation.isFocused()) navigation.goBack();
    } catch (failure) {
      tellRefusal(failure);
    } finally {
      setIsLoading(false);
    }
  };
  return () => void handleSubmit((values) => run('save', () => save(values)))();
}
