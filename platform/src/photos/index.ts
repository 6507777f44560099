import { Linking } from 'react-native';

import { fitInto, type LocalFile, type PhotoSource, type PickerAnswer, UPLOAD_TIMEOUT_MS } from './types';

export type { PhotoSource, PickerAnswer } from './types';

/** Access to some of the photos counts as granted. */
export async function requestPhotoPermission(source: PhotoSource): Promise<boolean> {
  const picker = await import('expo-image-picker');
  const { granted } = await (source === 'camera'
    ? picker.requestCameraPermissionsAsync()
    : picker.requestMediaLibraryPermissionsAsync());
  return granted;
}

/** Opens the app's page in the system settings, where a refused permission can be given. */
export const openPermissionSettings = (): Promise<void> => Linking.openSettings();

/** Lets the user take a photo with the front camera, or choose one. It is scaled down to `maxSide` pixels. */
export async function pickPhoto(source: PhotoSource, maxSide: number): Promise<PickerAnswer> {
  const { launchCameraAsync, launchImageLibraryAsync, CameraType } = await import('expo-image-picker');
  const { canceled, assets } = await (source === 'camera'
    ? launchCameraAsync({ mediaTypes: 'images', quality: 1, cameraType: CameraType.front })
    : launchImageLibraryAsync({ mediaTypes: 'images', quality: 1, selectionLimit: 1 }));

  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const uris = (assets ?? []).map(async (asset) => {
    // Only the width is given: the picker's height and width can be swapped for a photo that was taken upright.
    const { width } = fitInto(maxSide, asset);
    const image = await ImageManipulator.manipulate(asset.uri).resize({ width }).renderAsync();
    return (await image.saveAsync({ format: SaveFormat.JPEG, compress: 1 })).uri;
  });
  return { isCancelled: canceled, uris: await Promise.all(uris) };
}

/** Sends a local file as the body of a PUT, without credentials. Resolves to whether it was accepted. */
export const putFile = (url: string, file: LocalFile) =>
  new Promise<boolean>((resolve) => {
    const request = new XMLHttpRequest();
    request.open('PUT', url);
    request.timeout = UPLOAD_TIMEOUT_MS;
    request.setRequestHeader('Content-Type', file.type);
    request.onloadend = () => resolve(request.status >= 200 && request.status < 300);
    // React Native reads the file behind a body that has a `uri`.
    request.send(file as unknown as Blob);
  });
