import { type AxiosRequestConfig } from 'axios';

/** Short enough that an answer comes within ten seconds once somebody answers again. */
const longestSilenceMs = 7000;

/**
 * Sends a question again whenever nothing has been heard for a while, and keeps listening to all: the first answer
 * counts, and so does the first failure. Only for what may be asked twice.
 */
export async function askThroughSilence<Reply>(
  ask: (config: AxiosRequestConfig) => Promise<Reply>,
): Promise<Reply> {
  const others = new AbortController();
  let silence: ReturnType<typeof setInterval> | undefined;
  try {
    return await new Promise<Reply>((resolve, reject) => {
      // A long answer on a slow line is no silence.
      const onDownloadProgress = () => clearInterval(silence);
      const send = () => void ask({ signal: others.signal, onDownloadProgress }).then(resolve, reject);
      silence = setInterval(send, longestSilenceMs);
      send();
    });
  } finally {
    clearInterval(silence);
    others.abort();
  }
}
