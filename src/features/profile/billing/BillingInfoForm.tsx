/*
 * Serves both to create a billing record and to change one: whether the route brings `billingData`
 * decides the schema, the starting values and the method handed to the fields. This component owns
 * the form and the loading flag. The fields reach the form through the provider and raise the flag
 * through the setter they are given, and the flag then disables the header and the fields
 * together.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { FormProvider } from 'react-hook-form';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  changedBillingFormSchema,
  getDefaultBillingFormValuesHelper,
  newBillingFormSchema,
  useSchemaForm,
} from '@/components/global/forms';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { buildHeader } from '@/navigation/headers';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useFetchUser } from '@/services/users/hooks';
import { type BillingFormValues } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { $space } from '@/styles/layout';

import { BillingInfoFormFields } from './BillingInfoFormFields';

/** A new record for invoices, or a change of one. */
export function BillingInfoForm() {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { billingData } = useRouteParams('BillingInfoForm');
  const { code } = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const place = useGeoStore((state) => state.selectedLocation?.place);
  // Kept here and not in the fields, because the header needs it as well.
  const [isLoading, setIsLoading] = useState(false);

  // A change starts from the record itself, but its last name comes from the profile, or is empty
  // while there is none. The fields don't show a last name for a change, so the customer can't
  // fill it in there. A new record starts from defaults made of country, profile and chosen place.
  const form = useSchemaForm<BillingFormValues>(
    (billingData ? changedBillingFormSchema : newBillingFormSchema)(code),
    {
      defaultValues: billingData
        ? { ...billingData, lastName: profile?.lastname ?? '' }
        : getDefaultBillingFormValuesHelper(code, profile, place),
    },
  );
  // A layout effect, so the header is set before the screen is painted. It runs again when saving
  // begins or ends.
  useLayoutEffect(() => {
    navigation.setOptions({ header: buildHeader({ isClosing: true, disabled: isLoading }) });
  }, [navigation, isLoading]);

  // With "handled", a tap on the save button counts while the keyboard is open, instead of only
  // closing it. The bottom inset is added to the padding, so the button can be scrolled clear of
  // the system's bar.
  return (
    <FormProvider {...form}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingBottom: bottom + $space.xl }]}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <BillingInfoFormFields
          method={billingData ? 'PUT' : 'POST'}
          billingData={billingData}
          isLoading={isLoading}
          setIsLoading={setIsLoading}
        />
      </ScrollView>
    </FormProvider>
  );
}

/**
 * The template's own scrolling is off, because the form brings a ScrollView that deals with the
 * keyboard.
 */
export const BillingInfoFormScreen = () => (
  <ScreenTemplate scrollable={false}>
    <BillingInfoForm />
  </ScreenTemplate>
);

const styles = StyleSheet.create({ page: { paddingTop: $space.s, paddingHorizontal: $space.edge } });
