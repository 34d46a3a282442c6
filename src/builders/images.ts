import { type CDNImage } from '@crunvo/records';

import { genItems, genRandomImage, genURL, genWord, type ImageOptions } from './utils';

function buildCDNImage(given: Partial<CDNImage> = {}, options?: ImageOptions): CDNImage {
  const name = `${genWord()}.jpg`;
  return {
    bucket: null,
    cloudFrontUrl: genURL(),
    key: `images/${name}`,
    name,
    url: genRandomImage(options),
    ...given,
  };
}

export const imageBuilders = {
  buildCDNImage,
  genCDNImages: (count?: number, options?: ImageOptions) => genItems(() => buildCDNImage({}, options), count),
  buildURLImage: genRandomImage,
  genURLImages: (count?: number, options?: ImageOptions) => genItems(() => genRandomImage(options), count),
};
