/*
 * Swaps the words in braces of a menu or coupon text for those of one country. The table has a row
 * for each key and a column for each country, so adding a country means filling every row. Keys
 * are lower case and without accents, while the words in the columns carry them.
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
  tocino: { EC: 'tocino', CO: 'tocineta', CL: 'tocino', AR: 'panceta', VE: 'tocineta' },

  agrega: { EC: 'agrega', CO: 'agrega', CL: 'agrega', AR: 'agregá', VE: 'agrega' },
  arma: { EC: 'arma', CO: 'arma', CL: 'arma', AR: 'armá', VE: 'arma' },
  elige: { EC: 'elige', CO: 'elige', CL: 'elige', AR: 'elegí', VE: 'elige' },
  prefieres: { EC: 'prefieres', CO: 'prefieres', CL: 'prefieres', AR: 'preferís', VE: 'prefieres' },
  quita: { EC: 'quita', CO: 'quita', CL: 'quita', AR: 'sacá', VE: 'quita' },
  quieres: { EC: 'quieres', CO: 'quieres', CL: 'quieres', AR: 'querés', VE: 'quieres' },
};

/** Puts a country's own words into a text: "{Aguacate}" with a capital gives one with a capital. */
export const sayIn = (code: CountryCode, text: string): string =>
  text.replace(/\{(.)(.*?)\}/g, (_token, first: string, rest: string) => {
    // The key is the token with its first letter made small, so "{Sanduche}" and "{sanduche}"
    // share the row "sanduche".
    const word = words[first.toLowerCase() + rest]?.[code];
    // A misspelt token stops here, so its braces don't reach a customer.
    if (!word) throw new Error(`No country has a word for ${first}${rest}`);
    // Only the first letter is raised: "{Manjar}" becomes "Dulce de leche" in Argentina.
    return first === first.toLowerCase() ? word : word.charAt(0).toUpperCase() + word.slice(1);
  });
