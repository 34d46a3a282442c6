/*
 * Fills the placeholders of a text with the words that a country uses. `sayIn` finds them and asks
 * `findWord`, which tries the table by country first and the verb forms second. A word that
 * neither table knows throws, so a misspelt placeholder shows up at once instead of ending up in a
 * text.
 */
import { type CountryCode } from '@crunvo/records';

/** The same things under the names that people use for them. */
const words: Record<string, Record<CountryCode, string>> = {
  aguacate: { EC: 'aguacate', CO: 'aguacate', CL: 'palta', AR: 'palta', VE: 'aguacate' },
  batido: { EC: 'batido', CO: 'malteada', CL: 'batido', AR: 'licuado', VE: 'merengada' },
  choclo: { EC: 'choclo', CO: 'mazorca', CL: 'choclo', AR: 'choclo', VE: 'jojoto' },
  col: { EC: 'col', CO: 'repollo', CL: 'repollo', AR: 'repollo', VE: 'repollo' },
  frutilla: { EC: 'frutilla', CO: 'fresa', CL: 'frutilla', AR: 'frutilla', VE: 'fresa' },
  gaseosa: { EC: 'gaseosa', CO: 'gaseosa', CL: 'bebida', AR: 'gaseosa', VE: 'refresco' },
  mantequilla: { EC: 'mantequilla', CO: 'mantequilla', CL: 'mantequilla', AR: 'manteca', VE: 'mantequilla' },
  manjar: { EC: 'manjar', CO: 'arequipe', CL: 'manjar', AR: 'dulce de leche', VE: 'dulce de leche' },
  presas: { EC: 'presas', CO: 'presas', CL: 'presas', AR: 'presas', VE: 'piezas' },
  sanduche: { EC: 'sánduche', CO: 'sánduche', CL: 'sándwich', AR: 'sándwich', VE: 'sándwich' },
  sanduches: { EC: 'sánduches', CO: 'sánduches', CL: 'sándwiches', AR: 'sándwiches', VE: 'sándwiches' },
  ti: { EC: 'ti', CO: 'ti', CL: 'ti', AR: 'vos', VE: 'ti' },
  tocino: { EC: 'tocino', CO: 'tocineta', CL: 'tocino', AR: 'panceta', VE: 'tocineta' },
};

/** What Argentina says in another way than all the others. */
const wordsForVos: Record<string, string> = {
  agrega: 'agregá',
  arma: 'armá',
  cuéntanos: 'contanos',
  elige: 'elegí',
  muestra: 'mostrá',
  prefieres: 'preferís',
  prepara: 'prepará',
  pruébala: 'probala',
  quita: 'sacá',
  quieres: 'querés',
};

/**
 * Outside Argentina the verb table only tells which words are allowed: "elige" gives "elegí" for
 * AR and stays "elige" for EC, while a word in neither table gives undefined.
 */
const findWord = (code: CountryCode, word: string): string | undefined =>
  words[word]?.[code] ?? (code === 'AR' ? wordsForVos[word] : word in wordsForVos ? word : undefined);

/** Puts a country's own words into a text: "{Aguacate}" with a capital gives one with a capital. */
export const sayIn = (code: CountryCode, text: string): string =>
  text.replace(/\{(.)(.*?)\}/g, (_token, first: string, rest: string) => {
    const word = findWord(code, first.toLowerCase() + rest);
    if (!word) throw new Error(`No country has a word for ${first}${rest}`);
    // "{Choclo}" is looked up as "choclo", and for CO the word "mazorca" comes back as "Mazorca".
    // Only the first letter is raised, so "{Manjar}" gives "Dulce de leche" for AR.
    return first === first.toLowerCase() ? word : word.charAt(0).toUpperCase() + word.slice(1);
  });
