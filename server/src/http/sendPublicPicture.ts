import type { FastifyReply } from 'fastify';

/** Open to every origin: the app may be served from another host, and draws these pictures into cards that it shares. */
export const sendPublicPicture = (reply: FastifyReply, picture: Buffer, type: string, cacheSeconds: number) =>
  reply
    .type(type)
    .header('Cache-Control', `public, max-age=${cacheSeconds}`)
    .header('Access-Control-Allow-Origin', '*')
    .header('Cross-Origin-Resource-Policy', 'cross-origin')
    .send(picture);
