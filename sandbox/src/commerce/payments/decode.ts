/** The text behind a value that the app sends in base64. */
export const decode = (value: unknown): string => Buffer.from(String(value ?? ''), 'base64').toString('utf8');
