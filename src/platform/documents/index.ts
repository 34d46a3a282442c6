import { type VersionedDocument } from '@crunvo/records';
import { type AxiosInstance, type AxiosRequestConfig, create, isAxiosError } from 'axios';

import { CONSTANTS } from '@/config/constants';
import { settings } from '@/config/settings';

import { getIdToken } from '../identity';
import { follow } from './liveConnection';

export { onConnected } from './liveConnection';

let client: AxiosInstance | undefined;

/** Made with the first request: no start waits for it. */
const getClient = () =>
  (client ??= create({
    baseURL: settings.LIVE_DATA_URL,
    timeout: CONSTANTS.API.DEFAULT_REQUEST_TIMEOUT,
  }));

const mostAttempts = 10;

async function request<T>(config: AxiosRequestConfig): Promise<T> {
  const token = await getIdToken();
  const headers = token ? { Authorization: `Bearer ${token}` } : undefined;
  return (await getClient().request<T>({ ...config, headers })).data;
}

const read = (path: string) => request<VersionedDocument>({ url: `/documents/${path}` });

/** Without data the document goes. With a version, nothing happens unless the document still has it. */
const write = (path: string, data: object | undefined, ifVersion?: string) =>
  request<void>({ url: `/documents/${path}`, method: data ? 'PUT' : 'DELETE', data, params: { ifVersion } });

/**
 * Follows a document: told at once, on every change, and again after a lost connection; undefined when there
 * is none. Gives the function that ends it.
 */
export const followDocument = <T>(path: string, listener: (data: T | undefined) => void): (() => void) =>
  follow('document', path, (data) => listener(data as T | undefined));

export const readDocument = async <T>(path: string): Promise<T | undefined> =>
  (await read(path)).data as T | undefined;

export const deleteDocument = (path: string): Promise<void> => write(path, undefined);

/**
 * Changes a document so that nobody's work is lost: when somebody else wrote in between, `change` runs again
 * on what they left. A change that gives nothing deletes the document. Gives what was written.
 */
export async function changeDocument<T extends object>(
  path: string,
  change: (current: T | undefined) => T | undefined | Promise<T | undefined>,
): Promise<T | undefined> {
  for (let attempt = 1; ; attempt += 1) {
    const { version, data } = await read(path);
    const next = await change(data as T | undefined);
    try {
      await write(path, next, version);
      return next;
    } catch (error) {
      const isOutrun = isAxiosError(error) && error.response?.status === 409;
      if (!isOutrun || attempt === mostAttempts) throw error;
    }
  }
}
