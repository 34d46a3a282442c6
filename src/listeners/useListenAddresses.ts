import { type SelectedLocation } from '@crunvo/records';
import { useEffect, useRef } from 'react';
import Toast from 'react-native-toast-message';

import { getUserIdentifyUtility, logSelectShippingAddressUtility } from '@/analytics';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { onConnected } from '@/platform/documents';
import { useFetchShippingAddress, useIsListPreliminary } from '@/services/addresses/hooks';
import { outlast } from '@/services/outages';
import { useCustomer } from '@/services/useCustomer';
import { useFetchUser } from '@/services/users/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { getCurrentLocationUtility } from '@/utils/location';

import { findTypedAddress, getLocationOfAddress } from './useListenGeo';

/**
 * Serves a customer without a saved address: where their device is, or at the point that they placed by hand. Gives
 * the function that calls it off: a position can take long, and whatever the customer chooses meanwhile stays.
 */
function serveWithoutAddress(isDelivery: boolean, isLocatable: boolean): () => void {
  const { selectedLocation: servedBefore, pointOnMap, setSelectedLocationError } = useGeoStore.getState();
  const { setSelectedShippingAddress, setIsLoadingAddress } = useShippingAddressStore.getState();
  const serve = (location: SelectedLocation | undefined) => {
    // Whoever comes back, from a pick-up or from an account that they don't want, has said once where they live.
    setSelectedShippingAddress(isDelivery ? findTypedAddress(location) : undefined);
    useGeoStore.setState({ selectedLocation: location, foundLocation: location });
    setIsLoadingAddress(false);
  };

  // Whoever picks up leaves from where they are, if the phone may tell.
  if (!isLocatable || (isDelivery && pointOnMap)) {
    serve(pointOnMap);
    return () => {};
  }

  let isOvertaken = false;
  let hasFailed = false;
  setSelectedLocationError('');
  const isWanted = () => !isOvertaken && useGeoStore.getState().selectedLocation === servedBefore;
  const tellFailure = (failure: Error) => {
    if (isOvertaken || hasFailed) return;
    hasFailed = true;
    setSelectedLocationError(failure);
    setIsLoadingAddress(false);
    if (isWanted()) Toast.show({ type: 'error', text1: t('errors.geo') });
  };
  const locate = () =>
    getCurrentLocationUtility(true).catch((failure: Error) => {
      tellFailure(failure);
      throw failure.cause;
    });
  let isSearching = false;
  const search = async () => {
    if (isSearching || !isWanted()) return;
    isSearching = true;
    // The device may know where it is, but not what stands there: that is asked until somebody answers.
    const position = await outlast(locate, isWanted).catch(() => undefined);
    isSearching = false;
    if (isOvertaken || !position) return;
    setIsLoadingAddress(false);
    if (isWanted()) serve(position);
  };
  void search();
  // Without a network, some devices don't even know where they are.
  const endRetries = onConnected(() => {
    if (hasFailed) void search();
  });
  return () => {
    isOvertaken = true;
    endRetries();
  };
}

/** Whether deliveries go to a point that belongs to none of the customer's addresses. */
const isServedElsewhere = () => {
  const { selectedLocation } = useGeoStore.getState();
  return selectedLocation !== undefined && selectedLocation.shippingId === undefined;
};

/** Works out which place is served: a saved address for a delivery, or else where the device is. */
export function useListenAddresses(): void {
  const deliveryId = useAppParametersStore((state) => state.appParametersIds?.channelDelivery);
  const isDelivery = useCataloguesStore(
    (state) => state.selectedCatalogueId === String(deliveryId ?? DELIVERY.catalogueId),
  );
  const permissionsGranted = useGeoStore((state) => state.permissionsGranted);
  const isIdentityKnown = useAuthStore((state) => state.isAnonymous !== undefined);
  const { uid, countryId, isRegistered } = useCustomer();
  const { data, isFetched, isPaused } = useFetchShippingAddress();
  /** In which situation the list of addresses has had its say. */
  const settledFor = useRef<string>(undefined);

  // Whoever picks up may edit or choose an address without being moved.
  const addresses = isDelivery ? data : undefined;
  const canAddressesCome = isRegistered ? !isFetched && !isPaused : !isIdentityKnown;
  const isAwaitingAddresses = isDelivery && !data && canAddressesCome;
  const servedId = useGeoStore((state) => state.selectedLocation?.shippingId);
  const isServedMissing = servedId !== undefined && addresses?.every(({ id }) => id !== servedId);
  // Which address is the default after a removal, or whether it is refused, is for the back end to say.
  const isAwaitingDefault = useIsListPreliminary() && isServedMissing === true;

  useEffect(() => {
    if (isAwaitingDefault) return;
    const { selectedShippingAddress, setSelectedShippingAddress, setIsLoadingAddress } =
      useShippingAddressStore.getState();
    // Nobody needs an address to open the menu of a restaurant where they pick up.
    setIsLoadingAddress(isDelivery);
    if (!countryId || isAwaitingAddresses) return;
    const situation = addresses && `${uid} ${countryId} ${permissionsGranted}`;
    const isListRenewed = situation !== undefined && settledFor.current === situation;
    settledFor.current = situation;
    // Whoever only looks after their addresses goes on ordering to where they did.
    if (isListRenewed && !selectedShippingAddress && isServedElsewhere()) return setIsLoadingAddress(false);

    const defaultAddress = addresses?.find((address) => address.default);
    if (!defaultAddress) return serveWithoutAddress(isDelivery, permissionsGranted);

    // A deleted address is no choice any more, and an edited one may have moved.
    const address = addresses?.find(({ id }) => id === selectedShippingAddress?.id) ?? defaultAddress;
    setSelectedShippingAddress(address);
    useGeoStore.getState().setSelectedLocation(getLocationOfAddress(address));
    setIsLoadingAddress(false);
  }, [
    addresses,
    uid,
    countryId,
    isAwaitingAddresses,
    isAwaitingDefault,
    isDelivery,
    isRegistered,
    permissionsGranted,
  ]);

  const { id, mainStreet } = useShippingAddressStore((state) => state.selectedShippingAddress) ?? {};
  const { data: user } = useFetchUser();

  useEffect(() => {
    const identify = getUserIdentifyUtility(user);
    if (id && mainStreet && identify) logSelectShippingAddressUtility(id, mainStreet, identify);
  }, [id, mainStreet, user]);
}
