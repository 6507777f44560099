import { createHash } from 'node:crypto';
import { parse } from 'node:path';

import { type ContentFolder, ContentError } from './ContentFolder';

export const PICTURES_PATH = '/content/pictures';

const MEDIA_TYPES: Record<string, string> = {
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
};

interface Served {
  type: string;
  content: () => Buffer | string | Promise<string>;
}

/** The library's pictures. Devices cache them without expiry, so each URL contains a digest of the content. */
export class Pictures {
  private readonly files: Map<string, string>;
  private readonly served = new Map<string, Served>();

  constructor(private readonly folder: ContentFolder) {
    this.files = new Map(folder.list('pictures').map((file) => [parse(file).name, file]));
  }

  has(name: string): boolean {
    return this.files.has(name);
  }

  /** The path under which the picture of this name is served. */
  publish(name: string, neededBy: string): string {
    const file = this.files.get(name);
    if (!file) throw new ContentError(neededBy, `needs a picture named "${name}" in pictures/`);
    const { ext } = parse(file);
    const bytes = this.folder.bytes(`pictures/${file}`);
    return this.serve(name, ext, bytes, () => (ext === '.svg' ? bytes.toString() : bytes));
  }

  /**
   * The same for an SVG picture that is made from `ingredients` when it is first asked for. After a failure the next
   * request draws it again.
   */
  publishDrawn(name: string, ingredients: unknown, draw: () => Promise<string>): string {
    let drawn: Promise<string> | undefined;
    const drawOnce = () =>
      (drawn ??= draw().catch((error) => {
        drawn = undefined;
        throw error;
      }));
    return this.serve(name, '.svg', JSON.stringify(ingredients), drawOnce);
  }

  find(file: string): Served | undefined {
    return this.served.get(file);
  }

  private serve(
    name: string,
    extension: string,
    source: Buffer | string,
    content: Served['content'],
  ): string {
    const type = MEDIA_TYPES[extension];
    if (!type) throw new ContentError(`pictures/${name}${extension}`, 'is not an SVG, WebP, PNG or JPG file');
    const file = `${name}.${createHash('sha256').update(source).digest('hex').slice(0, 10)}${extension}`;
    this.served.set(file, { type, content });
    return `${PICTURES_PATH}/${file}`;
  }
}
