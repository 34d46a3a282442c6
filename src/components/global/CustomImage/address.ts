import { type CDNImage } from '@crunvo/records';

interface Size {
  width?: number;
  height?: number;
}

type StoredImage = Partial<Pick<CDNImage, 'bucket' | 'cloudFrontUrl' | 'key'>>;

/** Where the image service makes a copy in the wanted size; nothing for a picture that it doesn't store. */
export function getEncodedUrlHelper({
  bucket,
  cloudFrontUrl,
  key,
  width,
  height,
}: StoredImage & Size): string | undefined {
  if (!bucket || !cloudFrontUrl || !key) return undefined;
  const request = JSON.stringify({ bucket, key, edits: { resize: { width, height, fit: 'cover' } } });
  const ascii = request.replace(
    /[^ -~]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
  return `${cloudFrontUrl}/${btoa(ascii)}`;
}

export const getImageUrlHelper = ({ image, ...size }: { image: CDNImage | undefined } & Size) =>
  getEncodedUrlHelper({ ...image, ...size }) ?? (image?.url || undefined);
