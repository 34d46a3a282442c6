import { type VersionedDocument } from '@crunvo/records';
import { type FastifyRequest } from 'fastify';

import { ApiError } from '../apiError';
import { type Sandbox } from '../server';
import { type Action, requireAccess } from './access';

interface DocumentRequest {
  Params: { '*': string };
  Querystring: { ifVersion?: string };
}

/** Documents over HTTP; the socket of `addLiveSocket` is for those who follow them. */
export function addDocumentRoutes({ http, documents, tokens }: Sandbox): void {
  const allowedPath = async (request: FastifyRequest<DocumentRequest>, action: Action) => {
    const path = request.params['*'];
    requireAccess(await tokens.readCaller(request), action, path);
    return path;
  };

  /** Two phones may change one cart at the same moment: the later one must look again before it writes. */
  const requireVersion = (path: string, expected: string | undefined) => {
    if (expected === undefined || documents.readVersioned(path).version === expected) return;
    throw new ApiError(409, { error: 'Conflict', message: `${path} has changed since it was read` });
  };

  http.get<DocumentRequest>('/documents/*', async (request): Promise<VersionedDocument> => {
    return documents.readVersioned(await allowedPath(request, 'read'));
  });

  /** Writes the body; with `ifVersion` only when the document still has that version. */
  http.put<DocumentRequest & { Body: Record<string, unknown> }>('/documents/*', async (request, reply) => {
    const path = await allowedPath(request, 'write');
    requireVersion(path, request.query.ifVersion);
    if (typeof request.body !== 'object' || request.body === null)
      throw new ApiError(400, { message: 'No document' });
    documents.write(path, request.body);
    return reply.code(204).send();
  });

  http.delete<DocumentRequest>('/documents/*', async (request, reply) => {
    const path = await allowedPath(request, 'write');
    requireVersion(path, request.query.ifVersion);
    documents.delete(path);
    return reply.code(204).send();
  });
}
