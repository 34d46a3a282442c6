/*
 * Stores a completed address along one of three paths: on the phone for a customer without an
 * account, as an update of a saved address, or as a new one. The returned function picks the path;
 * each path waits for its work, checks that the customer is still there, and only then closes
 * screens. Failures end in a message, and the form stays open with its values.
 */
import { type Address } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import Toast from 'react-native-toast-message';

import {
  getUserIdentifyUtility,
  logAddShippingAddressUtility,
  logBrazeMoveToLocationUtility,
  logBrazeNewAddressConfirmedUtility,
  logBrazeShippingAddressAddedUtility,
  logMoveToLocationUtility,
  logNewAddressConfirmedUtility,
  logUpdateShippingAddressUtility,
} from '@/analytics';
import { t, type TextKey } from '@/i18n';
import { getLocationOfAddress } from '@/listeners/useListenGeo';
import { useRouteParams } from '@/navigation/useRouteParams';
import {
  useFetchShippingAddress,
  usePostShippingAddress,
  usePutShippingAddress,
} from '@/services/addresses/hooks';
import { useFetchNearbyStores } from '@/services/stores/hooks';
import { useCustomer } from '@/services/useCustomer';
import { useFetchUser } from '@/services/users/hooks';
import { rememberCustomer } from '@/stores/useAuthStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { getFailureText } from '@/utils/failures';
import { getShippingAddress } from '@/utils/location';

import { validateCartAt } from '../addresses/validateCartAt';
import {
  type AddressFormValues,
  buildLocalAddress,
  getShippingAddressPostPayloadHelper,
  getShippingAddressPutPayloadHelper,
  verifyFieldsChangesHelper,
} from './rules';
import { type useAddressPlace } from './useAddressPlace';
import { useLeaveForm } from './useLeaveForm';

/**
 * Takes finished text, because a refusal can bring its own wording; successes are always given as
 * translation keys.
 */
const showFailure = (text1: string) => Toast.show({ type: 'error', text1 });
const showSuccess = (text: TextKey) => Toast.show({ type: 'success', text1: t(text) });

function logConfirmation(): void {
  logNewAddressConfirmedUtility();
  logBrazeNewAddressConfirmedUtility();
  logMoveToLocationUtility();
  logBrazeMoveToLocationUtility();
}

type AddressPlace = Pick<ReturnType<typeof useAddressPlace>, 'address' | 'place' | 'point'>;

/** Keeps what was filled in: on the phone, or with the customer's account. A failure leaves the form as it is. */
export function useSaveAddress({ address, place, point }: AddressPlace, isSecondLineShown: boolean) {
  const navigation = useNavigation();
  const { method, comingFrom, canSetLocationAndShipping } = useRouteParams('NewAddress');
  // Only an explicit false counts. When the parameter is absent, a new address is also checked
  // against the cart and made the default.
  const isOnlyKept = canSetLocationAndShipping === false;
  const { isRegistered } = useCustomer();
  const country = useCountriesStore(orDefaultCountry);
  const { data: profile } = useFetchUser();
  const { data: addresses } = useFetchShippingAddress();
  const nearbyStores = useFetchNearbyStores();
  const { mutateAsync: create } = usePostShippingAddress({ isOnlyKept });
  const { mutateAsync: update } = usePutShippingAddress({ isOnlyKept });
  const { goBack, leaveWithNew } = useLeaveForm();

  const identify = getUserIdentifyUtility(profile);
  const knownAddress = place ? getShippingAddress(place) : address?.mainStreet;

  /** Whether what is in the cart can go there; if not, the customer reads why. */
  const canDeliverCart = async (to: Pick<Address, 'lat' | 'lng'>): Promise<boolean> => {
    // Without a cart there is nothing to validate. A refusal shows its own message here and is not
    // thrown on, so callers just stop on false and no second, general message follows.
    try {
      if (useShoppingCartStore.getState().shoppingCart) await validateCartAt(to);
    } catch (refusal) {
      showFailure(getFailureText(refusal, 'errors.shoppingCartValidation'));
      return false;
    }
    // Whoever has left meanwhile has changed their mind, or somebody else has come.
    return navigation.isFocused();
  };

  const keepOnPhone = async (local: Address) => {
    // The cart is checked before the stores are touched, so a refusal leaves the selected address
    // as it was.
    if (!(await canDeliverCart(local))) return;
    useShippingAddressStore.setState({ selectedShippingAddress: local, anonymousShippingAddress: local });
    // After a pick-up, deliveries go there again.
    useGeoStore.getState().setPointOnMap(getLocationOfAddress(local));
    goBack();
  };

  const add = async (body: Omit<Address, 'id'>) => {
    // Taken before the first wait, so that the later `isStillHere` compares with the customer who
    // started the save. If that has changed, there is no message, no logging and no leaving.
    const isStillHere = rememberCustomer();
    const hadAddresses = !!addresses?.length;
    if (!isOnlyKept) {
      // The stores near the point are fetched again before the cart is checked, and the address is
      // created only after the cart has passed.
      if (nearbyStores.isEnabled) await nearbyStores.refetch();
      if (!(await canDeliverCart(body))) return;
    }
    // The next order goes to the default address.
    await create({ ...body, default: !isOnlyKept });
    if (!isStillHere()) return;
    showSuccess('success.shippingAddress.onCreate');
    if (knownAddress && identify) {
      logAddShippingAddressUtility(knownAddress, identify);
      logBrazeShippingAddressAddedUtility();
    }
    // Coming from the checkout with addresses already there, 4 is passed on as the number of
    // screens to close; otherwise it is 3.
    leaveWithNew(hadAddresses);
  };

  // An update does not check the cart. `before` is kept beside `body` so that the log can name the
  // fields that differ.
  const change = async (before: Address, body: Address) => {
    const isStillHere = rememberCustomer();
    await update(body);
    if (!isStillHere()) return;
    if (comingFrom === 'Checkout') logConfirmation();
    if (knownAddress && identify)
      logUpdateShippingAddressUtility(
        before.id,
        knownAddress,
        verifyFieldsChangesHelper(before, body),
        identify,
      );
    showSuccess('success.shippingAddress.onUpdate');
    goBack();
  };

  return async (values: AddressFormValues, hasChanged: boolean): Promise<void> => {
    // The order of these checks matters: every path needs a point, and a customer without an
    // account is kept from the requests below, even when `method` is "PUT".
    if (!point) return showFailure(t('errors.selectALocation'));
    if (!isRegistered)
      return keepOnPhone(buildLocalAddress(values, point, place, country, isSecondLineShown));

    if (method === 'PUT' && address) {
      // With nothing typed and the point unmoved, the form closes without a request.
      if (!hasChanged) return void goBack();
      const body = getShippingAddressPutPayloadHelper(values, place, address, country, isSecondLineShown);
      // The helper's body says `default: false`, so the flag is set over it: an address edited
      // from the checkout becomes the default, any other keeps what it had.
      const isDefault = comingFrom === 'Checkout' || address.default;
      return change(address, { ...body, default: isDefault }).catch(() =>
        showFailure(t('errors.shippingAddress.onUpdate')),
      );
    }
    // A bare point will do when no place is known; the city, sector and zone are then undefined.
    return add(getShippingAddressPostPayloadHelper(values, place ?? point, country, isSecondLineShown)).catch(
      () => showFailure(t('errors.shippingAddress.onCreate')),
    );
  };
}
