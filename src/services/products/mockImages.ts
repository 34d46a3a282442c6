/*
 * Rewrites the addresses of sample pictures so that the image CDN cuts them to a wanted size.
 * Everything ends in resize, whether it starts from an address, an image, or one or many items
 * with images. Each exported function checks shouldMock first and hands its input back untouched
 * when mocking is off.
 */
import { type CDNImage } from '@crunvo/records';

import { shouldMock } from '@/utils/mockMode';

export interface ImageSize {
  imageHeight: number;
  imageWidth: number;
}

interface WithImages {
  images: CDNImage[];
}

const upload = '/image/upload';

function resize(address: string, { imageHeight, imageWidth }: ImageSize): string {
  // An earlier cut is taken out first, so sizes replace each other:
  // /image/upload/c_fill,h_600,w_600/a.svg becomes /image/upload/a.svg, then gets the new cut. The
  // upload part must occur exactly once: without it file is undefined, with two of them rest is
  // filled, and both throw.
  const [host, file, ...rest] = address.replace(/\/c_fill,h_\d+,w_\d+\//g, '/').split(upload);
  if (file === undefined || rest.length) {
    throw new Error(
      `Only cloudinary images are supported, please upload the image to the cloudinary account.\n      ${address}`,
    );
  }
  return `${host}${upload}/c_fill,h_${imageHeight},w_${imageWidth}${file}`;
}

// Sample images stand on an image CDN that cuts them to the size in their address. Real ones stay as they are.

export function transformMockImageSize(image: string, size: ImageSize): string;
export function transformMockImageSize(image: CDNImage, size: ImageSize): CDNImage;
export function transformMockImageSize(image: CDNImage | string, size: ImageSize): CDNImage | string {
  if (!shouldMock) return image;
  if (typeof image === 'string') return resize(image, size);
  // A copy, so that sample lists shared between calls keep their own addresses.
  return { ...image, url: resize(image.url ?? '', size) };
}

export const transformMockImagesSize = (images: CDNImage[], size: ImageSize): CDNImage[] =>
  shouldMock ? images.map((image) => transformMockImageSize(image, size)) : images;

const transformImagesSize = <Item extends WithImages>(item: Item, size: ImageSize): Item =>
  shouldMock ? { ...item, images: transformMockImagesSize(item.images, size) } : item;

const transformAllImagesSize = <Item extends WithImages>(items: Item[], size: ImageSize): Item[] =>
  shouldMock ? items.map((item) => transformImagesSize(item, size)) : items;

export const transformProductImagesSize = transformImagesSize;
export const transformProductsImagesSize = transformAllImagesSize;
export const transformCategoryImagesSize = transformImagesSize;
export const transformCategoriesImagesSize = transformAllImagesSize;
