import Constants from 'expo-constants';

/** What `extra.identity` of the build configuration holds. */
export interface EmbeddedIdentity {
  applicationId: string;
  iosBundleId: string;
  packageName: string;
  packageVersion: string;
}

const { expoConfig } = Constants;
const identity: Partial<EmbeddedIdentity> = expoConfig?.extra?.identity ?? {};

export const appVersion = expoConfig?.version ?? '';
/** The Android package; it names the app to outside services on every platform. */
export const applicationId = identity.applicationId ?? '';
export const iosBundleId = identity.iosBundleId ?? '';
export const packageName = identity.packageName ?? '';
export const packageVersion = identity.packageVersion ?? '';
