/*
 * Builds small HTML pages and the hidden fields of their forms, and prepares a Fastify scope to
 * send such pages and read what they post.
 */
import { type FastifyInstance } from 'fastify';

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/**
 * A single pass, so the ampersands it writes are not escaped again. Apostrophes stay as they are:
 * attributes need double quotes.
 */
export const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => entities[sign] ?? sign);

/** A plain page for a phone's screen. The body is HTML already. */
export const renderPage = (title: string, body: string, language = 'en') => `<!doctype html>
<html lang="${language}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  body { font: 16px/1.4 system-ui, sans-serif; max-width: 24rem; margin: 2rem auto; padding: 0 1rem; }
  button, input { font: inherit; width: 100%; box-sizing: border-box; padding: .7rem; margin: .3rem 0; text-align: left; }
  small { display: block; color: #555; }
</style>
<h1>${escapeHtml(title)}</h1>
${body}
</html>`;

export const renderHiddenFields = (fields: Record<string, string>) =>
  Object.entries(fields)
    .map(([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`)
    .join('');

/** Lets the routes of one scope answer with pages and read the forms on them. */
export function servePages(pages: FastifyInstance): void {
  // Of a field sent twice the last value stays: a=1&a=2 gives a as '2'.
  pages.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, body, done) => done(null, Object.fromEntries(new URLSearchParams(String(body)))),
  );
  // Set before the handler runs, so a route can simply return its text.
  pages.addHook('onRequest', async (_request, reply) => {
    reply.type('text/html; charset=utf-8');
  });
}
