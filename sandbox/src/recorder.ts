import { ApiError } from './apiError';
import { type Sandbox } from './server';

interface EventBatch {
  events: { name: string; payload?: unknown }[];
}

/** Stands for every service that only listens: analytics, engagement, usage recording, error reports. */
export function addRecorder({ http, outbox }: Sandbox): void {
  http.post<{ Params: { sink: string }; Body: EventBatch }>(
    '/events/:sink',
    async ({ params, body }, reply) => {
      if (!Array.isArray(body?.events)) throw new ApiError(400, { message: 'A batch has a list of events' });
      for (const { name, payload } of body.events) outbox.recordEvent({ sink: params.sink, name, payload });
      return reply.code(204).send();
    },
  );
}
