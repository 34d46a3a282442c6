/*
 * Shows a page in an iframe while reporting its start, end, failure and address through callbacks.
 * Each attempt first calls begin, which asks whether the address answers; the frame is drawn only
 * once answered equals attempt, so a failed first attempt leaves nothing on screen. After that the
 * frame's load event and its messages both lead to arrive, which keeps the visited addresses that
 * goBack and canGoBack rely on. A reload raises attempt, which repeats the question and then
 * mounts a fresh frame.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';

import { type WebPageProps } from './types';

/**
 * A frame doesn't tell when its page fails, so the page is asked for first. Of one elsewhere, a browser may only let us
 * know that somebody answers.
 */
async function isThere(url: string): Promise<boolean> {
  const ask = (mode: RequestMode) => fetch(url, { method: 'HEAD', mode });
  try {
    // A refused cross-origin request rejects just as a dead network does, so it is asked again
    // without CORS. That answer is opaque and has ok false, which is why its type counts too. A
    // readable 404 is neither and gives false.
    const { type, ok } = await ask('cors').catch(() => ask('no-cors'));
    return ok || type === 'opaque';
  } catch {
    return false;
  }
}

/** Pages elsewhere hide their address; those of ours say it in a message. */
function readMessage({ data, origin }: MessageEvent<{ address?: unknown } | null>): string | undefined {
  const address = data?.address;
  // The slash after the origin rules out a longer host name that merely begins the same way.
  return typeof address === 'string' && address.startsWith(`${origin}/`) ? address : undefined;
}

function readAddress({ contentWindow }: HTMLIFrameElement): string | undefined {
  try {
    // Reading the location of a page from another origin throws, and arrive ignores the undefined
    // that comes of it.
    return contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

/** In a browser, the page lies in a frame. */
export function WebPage({
  name,
  url = '',
  html,
  onLoadStart,
  onLoadEnd,
  onFailure,
  onNavigate,
  ref,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const visited = useRef<string[]>([]);
  const [attempt, setAttempt] = useState(1);
  /** The attempt whose page has answered. */
  const [answered, setAnswered] = useState(0);

  const begin = useEffectEvent(async (isWanted: () => boolean) => {
    onLoadStart?.();
    const isAnswered = html !== undefined || !url || (await isThere(url));
    // By now the address may have changed or the component may be gone, so a late answer is
    // dropped.
    if (!isWanted()) return;
    if (isAnswered) return setAnswered(attempt);
    // Without a frame no load event will follow, so the end is reported here.
    onFailure?.();
    onLoadEnd?.();
  });
  useEffect(() => {
    let isOvertaken = false;
    // With html or an empty address begin has nothing to wait for; the microtask keeps its state
    // change out of the effect itself.
    void Promise.resolve().then(() => begin(() => !isOvertaken));
    return () => {
      isOvertaken = true;
    };
  }, [url, html, attempt]);

  const arrive = (address: string | undefined) => {
    // One page can be told twice, by its load and by its message; only the first counts.
    if (!address || address === visited.current.at(-1)) return;
    visited.current.push(address);
    onNavigate?.({ url: address, canGoBack: visited.current.length > 1 });
  };
  const hear = useEffectEvent((message: MessageEvent) => {
    if (message.source === frame.current?.contentWindow) arrive(readMessage(message));
  });
  useEffect(() => {
    const listen = (message: MessageEvent) => hear(message);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  useImperativeHandle(ref, () => ({
    reload: () => setAttempt((last) => last + 1),
    goBack: () => {
      // Takes off the current page too, because the one before is added again when it arrives:
      // from A, B, C it leaves A and opens B, whose load makes A, B.
      const [before] = visited.current.splice(-2);
      if (before) frame.current?.contentWindow?.location.replace(before);
    },
  }));
  if (answered !== attempt) return null;
  return (
    <iframe
      key={attempt}
      ref={frame}
      title={name}
      src={html === undefined ? url || 'about:blank' : undefined}
      srcDoc={html}
      style={{ flex: 1, width: '100%', border: 'none' }}
      onLoad={({ currentTarget }) => {
        arrive(readAddress(currentTarget));
        onLoadEnd?.();
      }}
    />
  );
}
