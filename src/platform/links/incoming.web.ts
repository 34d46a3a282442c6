let openingLink: string | undefined;

/** A page with a path is a link into the app. It is followed once: a reload starts the app, as on a phone. */
function takeLink(): string | undefined {
  const { href, pathname } = window.location;
  if (pathname === '/') return undefined;
  window.history.replaceState(null, '', '/');
  return href;
}

export async function readOpeningLink(): Promise<string | undefined> {
  openingLink ??= takeLink();
  return openingLink;
}

export function onLaterLink(listener: (link: string) => void): () => void {
  const follow = () => {
    const link = takeLink();
    if (link) listener(link);
  };
  window.addEventListener('popstate', follow);
  return () => window.removeEventListener('popstate', follow);
}
