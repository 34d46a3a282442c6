import {
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEnabled,
  type Manifest,
  reloadAsync,
  useUpdates,
} from 'expo-updates';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { reportError } from '../errorReporter';

export interface DownloadProgress {
  receivedBytes: number;
  totalBytes: number;
}

const canUpdate = () => isEnabled && !__DEV__ && Platform.OS !== 'web';

/** Whoever publishes an update may mark it as one that can't wait for the next start. */
const isMandatory = (manifest: Manifest) =>
  'metadata' in manifest && (manifest.metadata as { mandatory?: unknown } | undefined)?.mandatory === 'true';

async function updateApp(setIsDownloading: (isDownloading: boolean) => void): Promise<void> {
  try {
    const update = await checkForUpdateAsync();
    if (!update.isAvailable) return;
    setIsDownloading(true);
    await fetchUpdateAsync();
    // The page of the download stays until the new app takes its place.
    if (isMandatory(update.manifest)) return await reloadAsync();
  } catch (error) {
    reportError(error, { name: 'Update app', context: 'App updates' });
  }
  setIsDownloading(false);
}

/** Updates the app once after its start. Gives the progress for as long as an update is being downloaded. */
export function useAppUpdate(): DownloadProgress | undefined {
  const [isDownloading, setIsDownloading] = useState(false);
  const { downloadProgress = 0 } = useUpdates();

  useEffect(() => {
    if (canUpdate()) void updateApp(setIsDownloading);
  }, []);

  // The service tells a share of the whole, not bytes.
  return isDownloading ? { receivedBytes: downloadProgress, totalBytes: 1 } : undefined;
}
