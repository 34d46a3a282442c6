import { create } from 'zustand';

import { fetchPatiently } from '@/platform/fetchPatiently';

interface File<Content> {
  content?: Content;
  /** It didn't come, and is asked for again. */
  hasFailed: boolean;
}

/** A part of the app that a browser fetches as a file of its own, once it is wanted. A phone has it at hand. */
export function createFile<Content extends object>(fetchContent: () => Promise<Content>) {
  const useFile = create<File<Content>>(() => ({ hasFailed: false }));
  let isReading = false;

  const fetchOnce = async () => useFile.setState({ content: await fetchContent(), hasFailed: false });
  const tellFailure = () => useFile.setState({ hasFailed: true });

  const read = async () => {
    if (isReading) return;
    isReading = true;
    await fetchPatiently(fetchOnce, tellFailure);
  };

  return { useFile, read, tryOnce: () => fetchOnce().catch(tellFailure) };
}
