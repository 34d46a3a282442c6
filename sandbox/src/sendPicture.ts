import { type FastifyReply } from 'fastify';

/** Answers with a drawing. Drawings change so rarely that a phone may keep them for an hour. */
export const sendPicture = (reply: FastifyReply, svg: string): FastifyReply =>
  reply.type('image/svg+xml').header('Cache-Control', 'public, max-age=3600').send(svg);
