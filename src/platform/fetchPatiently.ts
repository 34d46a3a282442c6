const longestPauseMs = 10_000;

/**
 * Fetches what the app can't do without, such as a file of its own that a browser reads later. While that fails, it is
 * asked for again, with growing pauses.
 */
export async function fetchPatiently<Content>(
  fetchContent: () => Promise<Content>,
  onFailure?: () => void,
): Promise<Content> {
  for (let pauseMs = 1000; ; pauseMs = Math.min(2 * pauseMs, longestPauseMs)) {
    try {
      return await fetchContent();
    } catch {
      onFailure?.();
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
    }
  }
}
