import { type Coordinates } from '@crunvo/records';
import { getCurrentPositionAsync, getLastKnownPositionAsync, Accuracy } from 'expo-location';

export {
  getBackgroundPermissionsAsync as getBackgroundPermission,
  getForegroundPermissionsAsync as getPermission,
  requestBackgroundPermissionsAsync as requestBackgroundPermission,
  requestForegroundPermissionsAsync as requestPermission,
} from 'expo-location';

/** Where the device is, or was when somebody last asked: that costs neither time nor battery. */
export async function getPosition(): Promise<Coordinates> {
  const { coords } =
    (await getLastKnownPositionAsync()) ??
    (await getCurrentPositionAsync({ accuracy: Accuracy.BestForNavigation }));
  return { lat: coords.latitude, lng: coords.longitude };
}
