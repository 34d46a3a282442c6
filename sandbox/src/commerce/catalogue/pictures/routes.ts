import { badRequest, notFound } from '../../../apiError';
import { sendPicture } from '../../../sendPicture';
import { type Sandbox } from '../../../server';
import { drawDish, type Size } from './draw';

/** The pictures of the menu: as they are, and in the size that the app wants. */
export function addDishPictures({ http }: Sandbox): void {
  const requireDish = (file: string, size?: Size) => {
    const picture = drawDish(file.replace(/\.svg$/, ''), size);
    if (!picture) throw notFound(`There is no picture ${file}`);
    return picture;
  };

  http.get<{ Params: { file: string } }>('/pictures/menu/:file', async ({ params }, reply) => {
    return sendPicture(reply, requireDish(params.file));
  });

  /** What is wanted stands in the path, as JSON in Base64. */
  http.get<{ Params: { '*': string } }>('/images/*', async ({ params }, reply) => {
    const { key, edits } = readImageRequest(params['*']);
    return sendPicture(reply, requireDish(key, edits?.resize));
  });
}

interface ImageRequest {
  key: string;
  edits?: { resize?: Size };
}

const isImageRequest = (value: unknown): value is ImageRequest => {
  const { key, edits } = (value ?? {}) as Partial<ImageRequest>;
  const isLength = (length: unknown) =>
    length === undefined || (Number(length) > 0 && Number(length) <= 4000);
  return typeof key === 'string' && isLength(edits?.resize?.width) && isLength(edits?.resize?.height);
};

function readImageRequest(encoded: string): ImageRequest {
  try {
    const request: unknown = JSON.parse(Buffer.from(encoded, 'base64').toString());
    if (isImageRequest(request)) return request;
  } catch {
    // Answered below, as for JSON that names no picture.
  }
  throw badRequest('The path names no picture and size');
}
