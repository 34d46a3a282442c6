type Listener = (link: string) => void;

const listeners = new Set<Listener>();
let openingLink: string | undefined;

/** A page with a path is a link into the app. It is followed once: a reload starts the app, as on a phone. */
function takeLink(): string | undefined {
  const { href, pathname } = window.location;
  if (pathname === '/') return undefined;
  // What the entry says of the steps back stays.
  window.history.replaceState(window.history.state, '', '/');
  return href;
}

function tellEverybody(): void {
  const link = takeLink();
  if (link) listeners.forEach((listener) => listener(link));
}

export async function readOpeningLink(): Promise<string | undefined> {
  openingLink ??= takeLink();
  return openingLink;
}

export function onLaterLink(listener: Listener): () => void {
  listeners.add(listener);
  window.addEventListener('popstate', tellEverybody);
  return () => listeners.delete(listener);
}
