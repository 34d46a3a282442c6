import { type FastifyRequest } from 'fastify';

/** Keys may only travel back to the app: under its own scheme, or served from the machine that runs the sandbox. */
export function leadsToApp(address: string, { hostname }: FastifyRequest): boolean {
  if (!URL.canParse(address)) return false;
  const url = new URL(address);
  if (url.protocol === 'crunvo:') return true;
  return ['http:', 'https:', 'exp:', 'exps:'].includes(url.protocol) && url.hostname === hostname;
}
