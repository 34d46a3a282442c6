import { type ExpoConfig } from 'expo/config';

import { getSetting } from './environment';

/** Code from outside runs only when its signature is checked: without a certificate there are no updates. */
export function getUpdates(): ExpoConfig['updates'] {
  const url = getSetting('UPDATES_URL');
  const codeSigningCertificate = getSetting('UPDATES_CERTIFICATE');
  if (!url || !codeSigningCertificate) return { enabled: false };
  return {
    url,
    // The app asks for itself, so that the customer sees the progress.
    checkAutomatically: 'ON_ERROR_RECOVERY',
    codeSigningCertificate,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  };
}
