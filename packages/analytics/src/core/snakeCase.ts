/** Breaks before the last capital of a row: "QRCode" is "qr_code". No library splits the rest the same way. */
const toSnakeCase = (key: string) =>
  key
    .replace(/([a-z0-9])([A-Z])/g, '$1 $2')
    .replace(/([A-Z])([A-Z][a-z])/g, '$1 $2')
    .split(/[^A-Za-z0-9]+/)
    .filter(Boolean)
    .join('_')
    .toLowerCase();

/** One purchase writes hundreds of keys, and nearly always the same ones. */
const known = new Map<string, string>();

function getSentKey(key: string): string {
  const sent = known.get(key) ?? toSnakeCase(key);
  known.set(key, sent);
  return sent;
}

/** Only the record's own keys: what lies deeper stays as it is. Of two equal keys the later one counts. */
export const eventParamsToSnakeCase = (record: object): Record<string, unknown> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [getSentKey(key), value]));
