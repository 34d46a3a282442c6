import { type FastifyRequest } from 'fastify';
import { jwtVerify, SignJWT } from 'jose';
import { randomBytes } from 'node:crypto';

import { unauthorized } from './apiError';
import { type Section, type Store } from './store';

/** The customer behind a request, as the signed token tells it. Bodies and headers never decide who asks. */
export interface Caller {
  uid: string;
  isAnonymous: boolean;
  email?: string;
}

const issuer = 'crunvo-identity';

/** Signs and checks ID tokens. The key is kept with the state, so a restart leaves everybody signed in. */
export class Tokens {
  private readonly key: Section<{ secret: string }>;

  constructor(store: Store) {
    this.key = store.section('tokenKey', () => ({ secret: randomBytes(32).toString('base64') }));
  }

  async issue({ uid, isAnonymous, email }: Caller, lifetimeSeconds: number): Promise<string> {
    const now = Math.floor(Date.now() / 1000);
    return new SignJWT({ isAnonymous, email })
      .setProtectedHeader({ alg: 'HS256' })
      .setIssuer(issuer)
      .setSubject(uid)
      .setIssuedAt(now)
      .setExpirationTime(now + lifetimeSeconds)
      .sign(this.secret());
  }

  /** The caller, or undefined for a token that is missing, forged or over. */
  async read(token: string | undefined): Promise<Caller | undefined> {
    if (!token) return undefined;
    try {
      const { payload } = await jwtVerify(token, this.secret(), { issuer, algorithms: ['HS256'] });
      return {
        uid: payload.sub as string,
        isAnonymous: payload.isAnonymous === true,
        email: payload.email as string | undefined,
      };
    } catch {
      return undefined;
    }
  }

  /** The caller of a REST request, or undefined when it doesn't say or prove who asks. */
  async readCaller(request: FastifyRequest): Promise<Caller | undefined> {
    return this.read(/^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1]);
  }

  /** The caller of a REST request, refused with 401 when there is none. */
  async requireCaller(request: FastifyRequest): Promise<Caller> {
    const caller = await this.readCaller(request);
    if (!caller) throw unauthorized();
    return caller;
  }

  private secret(): Uint8Array {
    return Buffer.from(this.key.value.secret, 'base64');
  }
}
