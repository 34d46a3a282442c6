import { Linking } from 'react-native';

/** In development the app lives at the address of its server; what follows "--" is the link itself. */
function withoutServer(link: string): string | undefined {
  if (!/^exps?:/.test(link)) return link;
  const [, place] = link.split('/--/');
  return place && `crunvo://${place}`;
}

export async function readOpeningLink(): Promise<string | undefined> {
  return withoutServer((await Linking.getInitialURL()) ?? '') || undefined;
}

export function onLaterLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    const link = withoutServer(url);
    if (link) listener(link);
  });
  return () => subscription.remove();
}
