import compress from '@fastify/compress';
import serveStatic from '@fastify/static';
import { type FastifyInstance } from 'fastify';
import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { constants } from 'node:zlib';

/** Expo puts a hash of the content into these names, so a browser never needs to ask for them again. */
const isHashed = (path: string) => /[.-][0-9a-f]{32}[.@]/.test(path);

/** Serves a built web app. Its own files are no part of the outside world, so no fault hits them. */
export async function addWebApp(http: FastifyInstance, folder: string): Promise<void> {
  const root = resolve(folder);
  if (!existsSync(join(root, 'index.html'))) throw new Error(`There is no built web app in ${root}`);

  await http.register(compress, { brotliOptions: { params: { [constants.BROTLI_PARAM_QUALITY]: 4 } } });
  await http.register(serveStatic, { root, serve: false, preCompressed: true });

  http.get<{ Params: { '*': string } }>('/*', { config: { isWebApp: true } }, async (request, reply) => {
    const path = request.params['*'];
    // An address of one of the app's own screens: the app itself finds the way.
    const isPage = !path || (!/\.\w+$/.test(path) && request.headers.accept?.includes('text/html'));
    if (isPage) return reply.sendFile('index.html', { cacheControl: false });
    return isHashed(path) ? reply.sendFile(path, { maxAge: '365d', immutable: true }) : reply.sendFile(path);
  });
}
