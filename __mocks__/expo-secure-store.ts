/** Without a phone, secrets are kept in memory. */
export const secrets = new Map<string, string>();

export const getItemAsync = async (key: string) => secrets.get(key) ?? null;
export const setItemAsync = async (key: string, secret: string) => void secrets.set(key, secret);
export const deleteItemAsync = async (key: string) => void secrets.delete(key);
