import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

/** The text kept on this device under a key, or undefined when there is none. */
export async function readText(key: string): Promise<string | undefined> {
  return (await AsyncStorage.getItem(key)) ?? undefined;
}

export async function writeText(key: string, text: string): Promise<void> {
  await AsyncStorage.setItem(key, text);
}

export async function removeText(key: string): Promise<void> {
  await AsyncStorage.removeItem(key);
}

// A browser has no protected place, so secrets stand beside the texts there, under names of their own.
const isBrowser = Platform.OS === 'web';
const browserKey = (key: string) => `secret.${key}`;

/** Like `readText`, from the device's protected store. A key holds letters, digits, ".", "-" and "_" only. */
export async function readSecret(key: string): Promise<string | undefined> {
  if (isBrowser) return readText(browserKey(key));
  return (await SecureStore.getItemAsync(key)) ?? undefined;
}

export async function writeSecret(key: string, secret: string): Promise<void> {
  await (isBrowser ? writeText(browserKey(key), secret) : SecureStore.setItemAsync(key, secret));
}

export async function removeSecret(key: string): Promise<void> {
  await (isBrowser ? removeText(browserKey(key)) : SecureStore.deleteItemAsync(key));
}

/** Tells when another tab of the browser has changed a secret. Gives the function that ends it. */
export function onSecretChange(key: string, tell: () => void): () => void {
  if (!isBrowser) return () => {};
  // Without a key, everything has been removed.
  const hear = (change: StorageEvent) => {
    if (change.key === null || change.key === browserKey(key)) tell();
  };
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}
