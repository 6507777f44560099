import { inOrder } from './inOrder';

/**
 * Decodes or renders one picture at a time. The work runs on Node's four worker threads, which password hashes, file
 * reads and the compression of responses need too, and one picture can take hundreds of megabytes.
 */
export const queuePictureWork = inOrder();
