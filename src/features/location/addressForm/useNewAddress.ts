/*
 * Joins everything the address form needs: the country's rules, the place, the known phone number,
 * the form state and the save. Default values fill the form once; a point or phone that arrives
 * later is brought in by effects, which take care not to overwrite what was typed. A submit passes
 * validation first and then goes to the function from `useSaveAddress`.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Keyboard } from 'react-native';

import { newAddressSchema, useSchemaForm } from '@/components/global/forms';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useCustomer } from '@/services/useCustomer';
import { useFetchUser } from '@/services/users/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { isSamePoint } from '@/utils/location';

import { getDefaultValuesHelper, getDeliveryAddressFormSpecialRules } from './rules';
import { useAddressPlace } from './useAddressPlace';
import { useLeaveForm } from './useLeaveForm';
import { useSaveAddress } from './useSaveAddress';

/** The number under which the courier reaches the customer, as far as it is known. */
function useKnownPhone(phoneOfAddress: string | undefined): string {
  const { isRegistered } = useCustomer();
  const { data: profile } = useFetchUser();
  const typedAtCheckout = useCheckoutStore((state) => state.userFormValues?.phone);
  // The address's own number goes first. After it, a registered customer gets the one in the
  // profile, anyone else the one typed at the checkout; `||` lets an empty number fall through to
  // the next source.
  return phoneOfAddress || (isRegistered ? profile?.phone?.number : typedAtCheckout) || '';
}

/** A point on the map on its way to become an address. */
export function useNewAddress() {
  const navigation = useNavigation();
  // `location` and `showOmit` are taken out so that `flow` does not hand them on to the map that
  // `adjustLocation` opens.
  const { location, showOmit: _showOmit, ...flow } = useRouteParams('NewAddress');
  const country = useCountriesStore(orDefaultCountry);
  const appParameters = useAppParametersStore((state) => state.appParameters);
  const lines = getDeliveryAddressFormSpecialRules(country.code, appParameters);
  const isSecondLineShown = lines.addressLine2?.visible === true;
  const addressPlace = useAddressPlace();
  const { address, point, street, isStreetUnknown } = addressPlace;
  const phone = useKnownPhone(address?.numberContactAddress);

  const form = useSchemaForm(newAddressSchema(country.code, lines.addressLine2), {
    defaultValues: getDefaultValuesHelper({ ...address, locationDetails: street, phone }),
  });
  // react-hook-form tracks only the parts of `formState` that are read during render, so
  // `dirtyFields` is read here although only an effect uses it.
  const { isDirty, isValid, dirtyFields } = form.formState;

  // The point to which the street in the form belongs. It starts as the first point, so the
  // effect's first run changes nothing.
  const lineFor = useRef(point);
  const followPoint = useEffectEvent(() => {
    if (isSamePoint(lineFor.current, point)) return;
    lineFor.current = point;
    // Where no map knows the street, only what the customer has typed can be right.
    if (street || !dirtyFields.locationDetails) form.setValue('locationDetails', street ?? '');
  });
  useEffect(() => followPoint(), [location]);

  const fillInPhone = useEffectEvent(() => {
    // `resetField` makes the late number the new default, so filling it in does not count as a
    // change by the customer.
    if (phone && !form.getValues('phone')) form.resetField('phone', { defaultValue: phone });
  });
  useEffect(() => fillInPhone(), [phone]);

  // Whoever is known sees at once what is still missing.
  const { trigger } = form;
  useEffect(() => {
    if (street && phone) void trigger();
  }, [street, phone, trigger]);

  const { running, run } = useOneAtATime<'save'>();
  const save = useSaveAddress(addressPlace, isSecondLineShown);
  // Moving the point counts as a change of its own, since `setValue` here does not mark the form
  // dirty.
  const hasMoved = address !== undefined && !isSamePoint(address, point);
  const submit = form.handleSubmit((values) => {
    Keyboard.dismiss();
    run('save', () => save(values, isDirty || hasMoved));
  });

  return {
    form,
    isValid,
    isSaving: running !== undefined,
    point,
    country,
    isFirstLineEditable: lines.addressLine1?.editable === true || isStreetUnknown,
    isSecondLineShown,
    submit: () => void submit(),
    close: useLeaveForm().close,
    /** A new map over the form: the one beneath it would take everything along that was typed. */
    adjustLocation: () =>
      navigation.dispatch(
        StackActions.push('ChooseLocationMap', { ...flow, latitude: point?.lat, longitude: point?.lng }),
      ),
  };
}
