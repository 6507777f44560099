import type { View } from 'react-native';

/**
 * Draws a view into a PNG and resolves to its URI, which `openShareSheet` and `shareToApp` accept. The view needs
 * `collapsable={false}`, and on phones its pictures must have loaded.
 */
export async function captureView(view: View): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  const path = await captureRef(view, { format: 'png', result: 'tmpfile' });
  // iOS returns a path without a scheme.
  return path.startsWith('/') ? `file://${path}` : path;
}
