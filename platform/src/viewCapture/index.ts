import { cacheDirectory, copyAsync, deleteAsync } from 'expo-file-system/legacy';
import { Platform, type View } from 'react-native';

/**
 * Draws a view into a PNG and resolves to its URI, which `openShareSheet` and `shareToApp` accept. The view needs
 * `collapsable={false}`, and on phones its pictures must have loaded.
 */
export async function captureView(view: View): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  const path = await captureRef(view, { format: 'png', result: 'tmpfile' });
  // iOS returns a path without a scheme.
  const uri = path.startsWith('/') ? `file://${path}` : path;
  return Platform.OS === 'android' ? moveToShareableFolder(uri) : uri;
}

/**
 * The library writes to the storage with more free space. The share sheet can hand over files of the internal cache
 * alone. Copied, because a file can't be renamed to another storage.
 */
async function moveToShareableFolder(uri: string): Promise<string> {
  if (!cacheDirectory || uri.startsWith(cacheDirectory)) return uri;
  const shareable = cacheDirectory + uri.slice(uri.lastIndexOf('/') + 1);
  await copyAsync({ from: uri, to: shareable });
  await deleteAsync(uri, { idempotent: true });
  return shareable;
}
