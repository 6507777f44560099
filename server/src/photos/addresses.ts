import type { FastifyRequest } from 'fastify';

export const BUCKET = 'photos';

const OWN_ADDRESS = new RegExp(`/${BUCKET}/([\\da-f-]{36}\\.jpg)$`);

/** The name of a picture that this server keeps; undefined for an address elsewhere. */
export const ownPicture = (imageUrl: string | null) => OWN_ADDRESS.exec(imageUrl ?? '')?.[1];

/** A stored address names the server as it was called when the picture was uploaded. */
export function presentAddress(imageUrl: string | null, request: FastifyRequest): string | null {
  const name = ownPicture(imageUrl);
  return name ? `${request.server.publicUrl(request)}/${BUCKET}/${name}` : imageUrl;
}
