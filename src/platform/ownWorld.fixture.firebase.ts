/*
 * Puts a gate before each of three services: the emulators of accounts and documents, and a small
 * database that lives in this process. The app gets the gates' addresses, so tests can cut its
 * connections, slow down password sign-ins or have accounts refuse, while the services behind keep
 * what they hold. The gates open before the tests of a file; before each test the delay and any
 * forced answer are taken back and the accounts are deleted. Values in the database stay until a
 * test removes them.
 */
import { once } from 'node:events';
import { globalAgent } from 'node:http';
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { pipeline } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import { WebSocketServer } from 'ws';

import { type World } from './ownWorld.fixture';

const accounts = process.env.FIREBASE_AUTH_EMULATOR_HOST ?? '';
const documents = process.env.FIRESTORE_EMULATOR_HOST ?? '';
const project = 'demo-crunvo';

// Else a question may go out on a connection that has ended, before Node notices.
Object.assign(globalAgent, { keepAlive: false });

/**
 * Stands before a service that never fails. It can be closed, hears what is asked, lets it wait, and may give an answer
 * of its own.
 */
function buildGate(getService: () => string, hear?: (text: string) => Promise<string | undefined>) {
  // Kept so that `close` can cut connections that are still open.
  const sockets = new Set<Socket>();
  const server = createServer((phone) => {
    const [host, port] = getService().split(':');
    const service = connect(Number(port), host);
    sockets.add(phone);
    phone.once('close', () => sockets.delete(phone));
    // Hears each chunk as latin1, which turns every byte into one character, but passes on the
    // untouched bytes. While `hear` waits, this chunk and those behind it on the same connection
    // wait too. An answer goes straight back to the phone, and the service never gets that chunk.
    const listen = async function* (questions: AsyncIterable<Buffer>) {
      for await (const question of questions) {
        const answer = await hear?.(question.toString('latin1'));
        if (answer) phone.end(answer);
        else yield question;
      }
    };
    // The phone is both ends of the chain: its questions run through `listen` to the service, and
    // the service's answers run back to it. However the chain ends, the connection to the service
    // is dropped with it.
    pipeline(phone, listen, service, phone, () => service.destroy());
  });
  // At first 0, which lets the system pick a free port. `open` keeps the port it got, so a gate
  // that is closed and opened again has the address that the app already knows.
  let port = 0;
  return {
    getHost: () => `127.0.0.1:${port}`,
    async open() {
      await once(server.listen(port, '127.0.0.1'), 'listening');
      ({ port } = server.address() as AddressInfo);
    },
    async close() {
      const end = once(server, 'close');
      server.close();
      // `server.close()` only turns away new connections, and its 'close' event waits for the open
      // ones. Without this, `close` would hang as long as a phone stays connected.
      sockets.forEach((socket) => socket.destroy());
      await end;
    },
  };
}

interface DatabaseRequest {
  d: { r: number; a: string; b: { p?: string; cred?: string } };
}

/** As much of a Realtime Database as its package asks for: its emulator can't be had everywhere. */
function buildDatabase(getHost: () => string) {
  const server = new WebSocketServer({ port: 0 });
  const values = new Map<string, object>();
  const tellers = new Set<(path: string) => void>();

  server.on('connection', (phone) => {
    const say = (type: 'c' | 'd', message: object) => phone.send(JSON.stringify({ t: type, d: message }));
    const followed = new Set<string>();
    // Tells this connection about a path only if it follows exactly that one; a write above or
    // below it goes unheard. Nothing there is sent as null, since JSON would drop an undefined
    // `d`.
    const tell = (path: string) =>
      followed.has(path) && say('d', { a: 'd', b: { p: path, d: values.get(path) ?? null } });
    let uid: unknown;

    // The greeting names the gate as host, not this server's own port, so that a client which
    // connects again to the host it was told still comes through the gate.
    say('c', { t: 'h', d: { ts: Date.now(), v: '5', h: getHost(), s: 'session' } });
    phone.on('message', (message) => {
      // A number alone keeps the connection alive.
      const { d: request } = JSON.parse(String(message)) as Partial<DatabaseRequest>;
      if (!request?.r) return;
      const { r, a: action, b: body } = request;
      const path = body.p?.slice(1) ?? '';
      if (action === 'auth') uid = readToken(body.cred).user_id;
      // Somebody may only follow what lies under their own ID: `/ordersByUser/u1/1/5` loses its
      // first slash, and its second part, `u1`, must be the `uid` of the last 'auth' on this
      // connection. Before any 'auth' such a path is refused.
      const isRefused = action === 'q' && path.split('/')[1] !== uid;
      if (action === 'q' && !isRefused) {
        followed.add(path);
        tell(path);
      }
      if (action === 'n') followed.delete(path);
      say('d', { r, b: { s: isRefused ? 'permission_denied' : 'ok', d: '' } });
    });
    tellers.add(tell);
    phone.on('close', () => tellers.delete(tell));
  });

  return {
    getHost: () => `127.0.0.1:${(server.address() as AddressInfo).port}`,
    end: () => server.close(),
    async write(path: string, value?: object) {
      if (value) values.set(path, value);
      else values.delete(path);
      // Tellers read from `values`, so the change has to be made before they are called.
      tellers.forEach((tell) => tell(path));
    },
  };
}

/**
 * Takes the claims from the second part of a JWT, which is JSON in base64url.
 */
const readToken = (token = '') =>
  JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString()) as { user_id: string };

/**
 * The length counts bytes, not characters: an "ñ" in the body counts as two.
 */
const answer = (status: number, body = '') =>
  `HTTP/1.1 ${status} -\r\nContent-Length: ${Buffer.byteLength(body)}\r\n\r\n${body}`;

interface Project extends World {
  /** From now on Google's accounts refuse everybody in these words, as those of a project set up wrongly do. */
  refuseAccounts: (message: string) => void;
}

/** Google's emulators, which the command of these tests has started, and a database. */
export function runWorld(): Project {
  let passwordDelay = 0;
  let renewals = 0;
  let answerOfAccounts: string | undefined;
  const accountsGate = buildGate(
    () => accounts,
    async (question) => {
      // The raw text of a request shows which service and method it is for. The forced answer is
      // read after the delay, so one that is set while a password waits still applies to it.
      if (question.includes('securetoken')) renewals += 1;
      if (question.includes(':signInWithPassword')) await wait(passwordDelay);
      return answerOfAccounts;
    },
  );
  const documentsGate = buildGate(() => documents);
  // Gate and database need each other's address. Both take a function, so `database` is read only
  // when a phone connects, long after the next line has set it.
  const databaseGate = buildGate(() => database.getHost());
  const database = buildDatabase(databaseGate.getHost);
  const gates = [accountsGate, documentsGate, databaseGate];

  const start = async () => void (await Promise.all(gates.map((gate) => gate.open())));
  const stop = async () => void (await Promise.all(gates.map((gate) => gate.close())));
  // Asks the emulator itself, not the gate, so it works while the gates are closed or accounts
  // refuse.
  const ask = async <Reply>(path: string, method = 'GET') =>
    (await fetch(`http://${accounts}/emulator/v1/projects/${project}/${path}`, { method })).json() as Reply;
  const forgetAccounts = async () => void (await ask('accounts', 'DELETE'));

  beforeAll(start);
  beforeEach(async () => {
    passwordDelay = 0;
    answerOfAccounts = undefined;
    await forgetAccounts();
  });
  afterAll(async () => {
    await stop();
    database.end();
  });

  return {
    // To be called once the gates are open: until then their ports are still 0.
    getSettings: () => ({
      IDENTITY_URL: '',
      LIVE_DATA_URL: '',
      SIGN_IN_CONTINUE_URL: 'http://localhost:8081/magic-link',
      FIREBASE_PROJECT_ID: project,
      FIREBASE_API_KEY: 'demo-key',
      FIREBASE_DATABASE_URL: `http://${databaseGate.getHost()}?ns=${project}`,
      FIREBASE_AUTH_EMULATOR_HOST: accountsGate.getHost(),
      FIRESTORE_EMULATOR_HOST: documentsGate.getHost(),
    }),
    start,
    stop,
    forgetAccounts,
    async breakAccounts() {
      answerOfAccounts = answer(503);
    },
    refuseAccounts(message) {
      answerOfAccounts = answer(400, JSON.stringify({ error: { code: 400, message } }));
    },
    async delayPasswords(milliseconds) {
      passwordDelay = milliseconds;
    },
    async watchRenewals() {
      // The count runs on through the whole file, so only the difference matters: 3 before and 5
      // now give 2.
      const before = renewals;
      return async () => renewals - before;
    },
    async readMail() {
      const { oobCodes } = await ask<{ oobCodes: { oobLink: string }[] }>('oobCodes');
      return oobCodes.at(-1)?.oobLink ?? '';
    },
    async getGoogleCredential() {
      const person = { sub: '1', email: 'lucia.andrade@example.com', name: 'Lucía Andrade' };
      // The accounts emulator accepts the bare claims as JSON in place of a signed ID token.
      return { providerId: 'google.com', token: JSON.stringify({ ...person, email_verified: true }) };
    },
    writeValue: database.write,
  };
}
