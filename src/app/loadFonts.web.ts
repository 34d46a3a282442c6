import { Asset } from 'expo-asset';

import { fontFiles } from './fontFiles';

/** A browser says by itself when a font has come. Asking it by measuring texts would draw the page over and over. */
export async function loadFonts(): Promise<void> {
  const fonts = Object.entries(fontFiles).map(([family, file]) =>
    new FontFace(family, `url("${Asset.fromModule(file).uri}")`).load(),
  );
  for (const font of await Promise.all(fonts)) document.fonts.add(font);
}
