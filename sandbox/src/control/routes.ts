import { type CountryCode, type UpdateSupport } from '@crunvo/records';
import { readFile } from 'node:fs/promises';

import { ApiError } from '../apiError';
import { type FaultSettings } from '../faults';
import { type Sandbox } from '../server';
import { mergePatch } from './mergePatch';

const pageFile = 'sandbox/src/control/page.html';
const firstDayVersionCode = 131;
const versionNobodyHas = 1_000_000;

interface Switch {
  on: boolean;
}

/** What went out and what can be steered, for people at /control and for tests over the same routes. */
export function addControl(sandbox: Sandbox): void {
  const { http, store, outbox, documents, liveValues, faults, controlSections } = sandbox;
  const page = async () => readFile(pageFile, 'utf8');
  http.get('/control', async (_request, reply) => reply.type('text/html').send(await page()));

  /** How much there is of everything; events by the service that got them: {mails: 2, events: {segment: 12}}. */
  http.get('/control/overview', async () => {
    const events: Record<string, number> = {};
    for (const { sink } of outbox.events) events[sink] = (events[sink] ?? 0) + 1;
    return {
      mails: outbox.mails.length,
      texts: outbox.texts.length,
      events,
      faults: faults.list.length,
      sections: controlSections.titles,
    };
  });
  /** Mails in the order in which they were sent, oldest first: {id, at, to, subject, text, link}. `?to=` picks one address. */
  http.get<{ Querystring: { to?: string } }>('/control/mails', async ({ query }) =>
    outbox.mails.filter(({ to }) => !query.to || to === query.to),
  );
  /** Text messages and pushes: {id, at, to, kind, text, data}. */
  http.get('/control/texts', async () => outbox.texts);
  /** Calls to services that only listen: {id, at, sink, name, payload}. `?sink=` and `?name=` pick, `?last=` limits. */
  http.get<{ Querystring: { sink?: string; name?: string; last?: number } }>(
    '/control/events',
    async ({ query }) =>
      outbox.events
        .filter(
          ({ sink, name }) => (!query.sink || sink === query.sink) && (!query.name || name === query.name),
        )
        .slice(-(query.last ?? Infinity)),
  );
  /** Empties a list; `?sink=` empties that service's events only. */
  http.delete<{ Params: { list: string }; Querystring: { sink?: string } }>(
    '/control/:list(mails|texts|events)',
    async ({ params, query }, reply) => {
      outbox.forget(params.list as 'mails' | 'texts' | 'events', query.sink);
      return reply.code(204).send();
    },
  );

  /** The remote parameters of each country and "updateSupport", by document id. */
  http.get('/control/parameters', async () =>
    Object.fromEntries(documents.list('appParameters').map(({ id, data }) => [id, data])),
  );
  /** Replaces one of these documents. */
  http.put<{ Params: { id: string }; Body: Record<string, unknown> }>(
    '/control/parameters/:id',
    async ({ params, body }, reply) => {
      documents.write(`appParameters/${params.id}`, requireObject(body));
      return reply.code(204).send();
    },
  );
  /** Changes the given members only, at any depth; null takes one away: {"featureFlags": {"withCrossSell": false}}. */
  http.patch<{ Params: { id: string }; Body: Record<string, unknown> }>(
    '/control/parameters/:id',
    async ({ params, body }, reply) => {
      documents.change(`appParameters/${params.id}`, (current) => mergePatch(current, requireObject(body)));
      return reply.code(204).send();
    },
  );
  /** Takes a document away altogether. */
  http.delete<{ Params: { id: string } }>('/control/parameters/:id', async ({ params }, reply) => {
    documents.delete(`appParameters/${params.id}`);
    return reply.code(204).send();
  });
  /** Takes a country out of service or back: {"on": true}. */
  http.put<{ Params: { country: CountryCode }; Body: Switch }>(
    '/control/out-of-service/:country',
    async ({ params, body }, reply) => {
      documents.change<UpdateSupport>('appParameters/updateSupport', (support = {}) => {
        const others = support.outOfService
          ? (support.disabledCountries ?? []).filter((code) => code !== params.country)
          : [];
        const disabledCountries = body.on ? [...others, params.country] : others;
        return { ...support, outOfService: disabledCountries.length > 0, disabledCountries };
      });
      return reply.code(204).send();
    },
  );
  /** Demands an update of every build, or of none: {"on": true}. */
  http.put<{ Body: Switch }>('/control/update-demanded', async ({ body }, reply) => {
    documents.change<UpdateSupport>('appParameters/updateSupport', (support) => ({
      ...support,
      versionCode: body.on ? versionNobodyHas : firstDayVersionCode,
    }));
    return reply.code(204).send();
  });

  /** Writes {"value": ...} at a path of the live tree, as each step of an order does; without a value, what stands there goes. */
  http.put<{ Params: { '*': string }; Body: { value?: object } }>(
    '/control/live-values/*',
    async ({ params, body }, reply) => {
      liveValues.write(params['*'], requireObject(body).value);
      return reply.code(204).send();
    },
  );

  http.get('/control/faults', async () => faults.list);
  /** Lets something go wrong: {kind: "slow" | "status" | "drop" | "lose" | "late", path?, method?, times?, milliseconds?, status?, body?}. */
  http.post<{ Body: FaultSettings }>('/control/faults', async ({ body }) => faults.add(requireObject(body)));
  /** Ends all faults. */
  http.delete('/control/faults', async (_request, reply) => {
    faults.clear();
    return reply.code(204).send();
  });
  /** Ends one fault. */
  http.delete<{ Params: { id: string } }>('/control/faults/:id', async ({ params }, reply) => {
    faults.clear(params.id);
    return reply.code(204).send();
  });

  /** What other modules let people steer: {title, rows: [{name, state, buttons}]}. `?title=` picks one. */
  http.get<{ Querystring: { title?: string } }>('/control/sections', async ({ query }) =>
    controlSections.read(query.title),
  );

  /** Back to the first day: accounts, carts, orders, parameters, everything that was recorded, and no faults. */
  http.post('/control/reset', async (_request, reply) => {
    faults.clear();
    store.reset();
    return reply.code(204).send();
  });
}

function requireObject<T>(body: T): T {
  if (typeof body !== 'object' || body === null)
    throw new ApiError(400, { message: 'The body must be a JSON object' });
  return body;
}
