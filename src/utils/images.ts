import { type CDNImage } from '@crunvo/records';

/** The image made for a use ("product", "category"), else the first one. */
export const getMainImage = (images: CDNImage[] | null | undefined, name: string): CDNImage | undefined =>
  images?.find((image) => image.name === name) ?? images?.[0];

/** Lets an image that has only an address be shown like those of the media store. */
export const getCDNImageBodyUtility = (
  id: number | string | undefined,
  name: string,
  url: string,
): CDNImage => ({ ...(id !== undefined && { key: String(id) }), name, url, bucket: null });
