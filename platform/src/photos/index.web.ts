import { fitInto, type LocalFile, type PhotoSource, type PickerAnswer, UPLOAD_TIMEOUT_MS } from './types';

export type { PhotoSource, PickerAnswer } from './types';

// The file dialog needs no permission.
export const requestPhotoPermission = async (_source: PhotoSource) => true;
export const openPermissionSettings = async () => {};

/** A phone's browser opens its camera for `capture`; a desktop browser shows the file dialog for both sources. */
const chooseFiles = (source: PhotoSource) =>
  new Promise<File[]>((resolve) => {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: 'image/*',
      hidden: true,
    });
    if (source === 'camera') input.setAttribute('capture', 'user');
    input.onchange = input.oncancel = () => {
      resolve([...(input.files ?? [])]);
      input.remove();
    };
    document.body.append(input);
    input.click();
  });

async function scaleDown(file: File, maxSide: number): Promise<string> {
  const image = await createImageBitmap(file);
  const canvas = Object.assign(document.createElement('canvas'), fitInto(maxSide, image));
  const context = canvas.getContext('2d')!;
  // In a JPEG, transparent pixels would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  image.close();
  return canvas.toDataURL('image/jpeg', 1);
}

export async function pickPhoto(source: PhotoSource, maxSide: number): Promise<PickerAnswer> {
  const files = await chooseFiles(source);
  const uris = await Promise.all(files.map((file) => scaleDown(file, maxSide)));
  return { isCancelled: files.length === 0, uris };
}

export async function putFile(url: string, file: LocalFile): Promise<boolean> {
  try {
    const response = await fetch(url, {
      method: 'PUT',
      headers: { 'Content-Type': file.type },
      body: await (await fetch(file.uri)).blob(),
      credentials: 'omit',
      signal: AbortSignal.timeout(UPLOAD_TIMEOUT_MS),
    });
    return response.ok;
  } catch {
    return false;
  }
}
