/*
 * Prepares the form for customer data and carries out its submission. Values typed earlier win
 * over the profile, and a document that doesn't fit the country is dropped. On submission the
 * values go into the checkout store, then into the profile if there is an account, and then `goOn`
 * is handed over as the way ahead.
 */
import { type CountryCode, type User } from '@crunvo/records';
import { string } from 'yup';

import {
  getUserDefaultValuesHelper,
  useJudgedDefaults,
  userInfoFormSchema,
  useSchemaForm,
  useSubmission,
} from '@/components/global/forms';
import { buildUserUpdate, getDefaultUserDataHelper } from '@/features/profile/edit/userData';
import { useCustomer } from '@/services/useCustomer';
import { usePutUser } from '@/services/users/hooks';
import { useCheckoutStore, type UserFormValues } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { showError } from '@/stores/useGlobalStore';
import { getDocumentTypeItemsByCountryCodeUtility } from '@/utils/documents';
import { getFailureText } from '@/utils/failures';

import { useGoOn } from './useMissingData';

/** What was typed for an earlier order, or else what the profile says. */
function getKnownValues(code: CountryCode, profile: User | undefined): UserFormValues {
  const blank = getUserDefaultValuesHelper(code);
  const known = useCheckoutStore.getState().userFormValues ?? getUserDefaultValuesHelper(code, profile);
  // A document type counts if the current country offers it. After a change of country, a type
  // that isn't on the new list is replaced together with its number, while names, email and phone
  // stay.
  const isFromHere = getDocumentTypeItemsByCountryCodeUtility(code).some(
    ({ value }) => value === known.documentType,
  );
  return isFromHere ? known : { ...known, documentType: blank.documentType, document: blank.document };
}

/** The form for what an order has to know of its customer. An account has names and an address already. */
export function useAdditionalUserInfo(profile: User | undefined) {
  const country = useCountriesStore(orDefaultCountry);
  const { isRegistered } = useCustomer();
  const { mutateAsync: putUser } = usePutUser();
  const goOn = useGoOn();

  // The full rules hold for a customer without an account. With one, name, last name and email are
  // loosened to plain strings, as their fields aren't shown and an error there would block the
  // form.
  const schema = userInfoFormSchema(country.code);
  const form = useSchemaForm<UserFormValues>(
    // Nobody can correct a field that they don't see.
    isRegistered ? schema.shape({ name: string(), lastName: string(), email: string() }) : schema,
    { defaultValues: getKnownValues(country.code, profile) },
  );

  useJudgedDefaults(form);

  const completeProfile = ({ phone, documentType, document }: UserFormValues) => {
    // The typed phone is spread over the profile's data. The document goes in after `update`, so
    // it wins over whatever that contains.
    const update = buildUserUpdate({ ...getDefaultUserDataHelper(profile), phone }, profile, country);
    return putUser({ ...update, documentType, document, active: true });
  };

  const { isBusy, submit } = useSubmission(
    form,
    async (typed) => {
      // An account's names and email come from the profile, since the hidden fields may still hold
      // what was typed for an earlier order.
      const { name, lastName, email } = isRegistered
        ? getUserDefaultValuesHelper(country.code, profile)
        : typed;
      // Stored before the request, so the typed values survive a failed update of the profile.
      useCheckoutStore.getState().setUserFormValues({ ...typed, name, lastName, email });
      if (isRegistered) await completeProfile(typed);
      return goOn;
    },
    (failure) => showError({ description: getFailureText(failure, 'errors.user.onUpdate') }),
  );
  return { form, country, isRegistered, isBusy, submit };
}
