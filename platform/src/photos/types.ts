export type PhotoSource = 'camera' | 'imageLibrary';

export interface PickerAnswer {
  isCancelled: boolean;
  /** Local addresses of JPEG pictures. */
  uris: string[];
}

export interface LocalFile {
  uri: string;
  type: string;
  name: string;
}

/** The size of a picture that is scaled down, never up, to fit into a square. */
export function fitInto(side: number, { width, height }: { width: number; height: number }) {
  const scale = Math.min(1, side / Math.max(width, height));
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

export const UPLOAD_TIMEOUT_MS = 30_000;
