import { useEffect } from 'react';
import { BackHandler, Platform } from 'react-native';

/** While a page covers the app, the phone's back button would move the screens that nobody sees. */
export function useBlockedBackButton(isBlocked = true): void {
  useEffect(() => {
    if (!isBlocked || Platform.OS !== 'android') return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => subscription.remove();
  }, [isBlocked]);
}
