/*
 * Builds the sandbox: one Fastify server, one store shared by the stateful modules, and the routes
 * each module adds. A request first passes the onRequest hook, which sets the cross-origin headers
 * and may apply a fault, then its route, then the onSend hook, which spoils the answer or fills in
 * the sandbox's own address. Building does not listen; the caller does that, and closing the
 * server flushes the store.
 */
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { Readable } from 'node:stream';

import { ApiError } from './apiError';
import { addLegalPages } from './appParameters/legalPages';
import {
  addCommerce,
  ChargeBook,
  Coupons,
  Menu,
  Orders,
  PaymentMethods,
  Restaurants,
  SavedCards,
} from './commerce';
import { addControl } from './control/routes';
import { ControlSections } from './control/sections';
import { addCustomers, Customers } from './customers';
import { addDevices, Devices, Inbox, PushService } from './devices';
import { Faults } from './faults';
import { addGoogle } from './google';
import { addIdentity, Identities } from './identity';
import { Documents } from './liveData/documents';
import { LiveValues } from './liveData/liveValues';
import { addDocumentRoutes } from './liveData/routes';
import { addLiveSocket } from './liveData/socket';
import { Outbox } from './outbox';
import { withOwnAddress } from './ownAddress';
import { addPictures } from './pictures';
import { addRecorder } from './recorder';
import { Store } from './store';
import { Tokens } from './tokens';
import { addWebApp } from './webApp';

/**
 * Adds the flag to Fastify's own route config type, so that the onRequest hook can read it without
 * a cast.
 */
declare module 'fastify' {
  interface FastifyContextConfig {
    isWebApp?: boolean;
  }
}

/** What every module of the sandbox is given to add its part of the outside world. */
export interface Sandbox {
  http: FastifyInstance;
  store: Store;
  tokens: Tokens;
  outbox: Outbox;
  identities: Identities;
  documents: Documents;
  liveValues: LiveValues;
  menu: Menu;
  restaurants: Restaurants;
  coupons: Coupons;
  paymentMethods: PaymentMethods;
  orders: Orders;
  chargeBook: ChargeBook;
  savedCards: SavedCards;
  customers: Customers;
  devices: Devices;
  inbox: Inbox;
  faults: Faults;
  controlSections: ControlSections;
}

/** After the first byte: a client that hears nothing at all on an old connection sends its request again by itself. */
async function* breakOff() {
  yield ' ';
  throw new Error('The connection breaks on purpose');
}

export interface SandboxOptions {
  /** Where the state is kept between runs; without it, it lives in memory only. */
  stateFile?: string;
  /** A built web app to serve at the root, so that app and outside world share one address. */
  webRoot?: string;
  /** How long an order stays at each step; without it, orders move only by hand. */
  secondsPerStep?: number;
}

export async function buildSandbox({
  stateFile,
  webRoot,
  secondsPerStep,
}: SandboxOptions = {}): Promise<Sandbox> {
  // Closing also ends connections that clients hold open, so it need not wait for them.
  const http = fastify({ bodyLimit: 5 * 1024 * 1024, forceCloseConnections: true });
  const store = new Store(stateFile);
  const documents = new Documents(store);
  const liveValues = new LiveValues(store);
  const coupons = new Coupons(store, documents);
  const outbox = new Outbox(store);
  // The order of construction matters here: orders take the documents, live values and coupons
  // made above, and the charge book below takes the orders.
  const orders = new Orders(store, documents, liveValues, coupons, secondsPerStep);
  const sandbox: Sandbox = {
    http,
    store,
    tokens: new Tokens(store),
    outbox,
    identities: new Identities(store),
    documents,
    liveValues,
    menu: new Menu(store),
    restaurants: new Restaurants(store),
    coupons,
    paymentMethods: new PaymentMethods(store),
    orders,
    chargeBook: new ChargeBook(store, orders),
    savedCards: new SavedCards(store),
    customers: new Customers(store),
    devices: new Devices(store, new PushService(liveValues, outbox)),
    inbox: new Inbox(store),
    faults: new Faults(),
    controlSections: new ControlSections(),
  };

  // Some clients announce JSON also where they send none.
  const parseJson = http.getDefaultJsonParser('error', 'error');
  // Fastify's default parser answers an empty JSON body with an error. Here it becomes an
  // undefined body, so routes that need one must check for it themselves.
  http.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body: string, done) =>
    body ? parseJson(request, body, done) : done(null, undefined),
  );

  // These carry a decision from onRequest to onSend. The route runs in between, so its changes
  // stay although the client never gets the real answer. Weak sets let go of a request once it is
  // finished.
  const lostAnswers = new WeakSet<FastifyRequest>();
  const lateAnswers = new WeakSet<FastifyRequest>();
  http.addHook('onRequest', async (request, reply) => {
    // Set before any fault is met, so that a browser app can also read the answers that are broken
    // on purpose.
    reply.header('Access-Control-Allow-Origin', '*');
    reply.header('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '*');
    reply.header('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE, OPTIONS');
    reply.header('Access-Control-Max-Age', '600');
    // Preflights are answered before the faults are asked, so a fault meets the real request and
    // not the browser's question about it.
    if (request.method === 'OPTIONS') return reply.code(204).send();

    const [path = ''] = request.url.split('?');
    // The control page and the health check stay reachable whatever faults are set. The word
    // boundary lets /control/x match but not /controls.
    if (request.routeOptions.config.isWebApp || /^\/(control|health)\b/.test(path)) return;
    const fault = await sandbox.faults.meet(request.method, path);
    if (fault?.kind === 'drop') {
      // Hijacking tells Fastify that no reply will come from it; then the connection is cut before
      // the route runs.
      reply.hijack();
      request.raw.destroy();
    } else if (fault?.kind === 'lose') {
      lostAnswers.add(request);
    } else if (fault?.kind === 'late') {
      lateAnswers.add(request);
    } else if (fault) {
      return reply.code(fault.status ?? 500).send(fault.body ?? { message: 'Broken on purpose' });
    }
  });
  http.addHook('onSend', async (request, reply, payload) => {
    if (lostAnswers.has(request)) {
      // A length set for the real answer would not fit the stream that replaces it.
      reply.removeHeader('content-length');
      return Readable.from(breakOff());
    }
    if (lateAnswers.has(request)) {
      reply.code(504).type('text/html');
      return '<h1>504 Gateway Time-out</h1>';
    }
    // Only text is rewritten; streams and buffers pass as they are. Answers under /control keep
    // the "sandbox:/" form, so the control page gets records as they are stored.
    return typeof payload === 'string' && !request.url.startsWith('/control')
      ? withOwnAddress(payload, request.host)
      : payload;
  });
  http.setErrorHandler((error, _request, reply) => {
    // The body is spread last, so a status inside it would win over the error's own in the JSON,
    // while the HTTP status stays that of the error.
    if (error instanceof ApiError)
      return reply.code(error.status).send({ status: error.status, ...error.body });
    // Errors from Fastify carry their own status, such as 400 for malformed JSON. Anything without
    // one counts as 500 and is logged.
    const status = (error as { statusCode?: number }).statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send({ status, error: (error as Error).message });
  });
  http.addHook('onClose', async () => store.flush());

  http.get('/health', async () => ({ ready: true }));
  addDocumentRoutes(sandbox);
  addLiveSocket(sandbox);
  addRecorder(sandbox);
  addIdentity(sandbox);
  addLegalPages(sandbox);
  addPictures(sandbox);
  addCommerce(sandbox);
  addCustomers(sandbox);
  addGoogle(sandbox);
  addDevices(sandbox);
  addControl(sandbox);
  // The root belongs to the web app when there is one; otherwise it leads to the control page.
  if (webRoot) await addWebApp(http, webRoot);
  else http.get('/', async (_request, reply) => reply.redirect('/control'));

  return sandbox;
}
