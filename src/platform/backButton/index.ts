import { BackHandler } from 'react-native';

/** Of all that listen to the phone's back button, the latest is asked first; who answers true has dealt with it. */
export function onBackButton(handle: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handle);
  return () => subscription.remove();
}

/** On a phone the navigation library listens by itself; see the browser's variant. */
export function setStepsOfScreens(_steps: number, _goBack: () => void): void {}
