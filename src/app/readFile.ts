import { create } from 'zustand';

interface File<Content> {
  content?: Content;
  /** It didn't come, and is asked for again. */
  hasFailed: boolean;
}

const longestPause = 30_000;
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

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
    for (let pause = 1000; !useFile.getState().content; pause = Math.min(2 * pause, longestPause)) {
      await tryOnce();
      if (useFile.getState().hasFailed) await wait(pause);
    }
  };

  return { useFile, read, tryOnce };
}
