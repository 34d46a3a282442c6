import { create } from 'zustand';

import { pause } from '@/utils/waiting';

interface File<Content> {
  content?: Content;
  /** It didn't come, and is asked for again. */
  hasFailed: boolean;
}

const longestPause = 30_000;

/**
 * A part of the app that a browser fetches as a file of its own, once it is wanted. A phone has it at hand.
 * While it can't be fetched, it is asked for again, with growing pauses.
 */
export function createFile<Content extends object>(fetchContent: () => Promise<Content>) {
  const useFile = create<File<Content>>(() => ({ hasFailed: false }));
  let isReading = false;

  const tryOnce = () =>
    fetchContent().then(
      (content) => useFile.setState({ content, hasFailed: false }),
      () => useFile.setState({ hasFailed: true }),
    );

  const read = async () => {
    if (isReading) return;
    isReading = true;
    for (let wait = 1000; !useFile.getState().content; wait = Math.min(2 * wait, longestPause)) {
      await tryOnce();
      if (useFile.getState().hasFailed) await pause(wait);
    }
  };

  return { useFile, read, tryOnce };
}
