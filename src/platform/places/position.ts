import { type Coordinates } from '@crunvo/records';
import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  type LocationPermissionResponse,
} from 'expo-location';
import { Platform } from 'react-native';

export {
  getBackgroundPermissionsAsync as getBackgroundPermission,
  requestBackgroundPermissionsAsync as requestBackgroundPermission,
  requestForegroundPermissionsAsync as requestPermission,
} from 'expo-location';

/** Whether the device may be located. Nobody is asked. */
export async function getPermission(): Promise<LocationPermissionResponse> {
  const permission = await getForegroundPermissionsAsync();
  // A browser that has been told no asks no more, whatever the library says.
  const isRefusedForGood = Platform.OS === 'web' && permission.status === 'denied';
  return isRefusedForGood ? { ...permission, canAskAgain: false } : permission;
}

/** Where the device is, or was when somebody last asked: that costs neither time nor battery. */
export async function getPosition(): Promise<Coordinates> {
  const { coords } =
    (await getLastKnownPositionAsync()) ??
    (await getCurrentPositionAsync({ accuracy: Accuracy.BestForNavigation }));
  return { lat: coords.latitude, lng: coords.longitude };
}
