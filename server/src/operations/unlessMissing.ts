/** For `catch`: a file or folder that doesn't exist counts as undefined; every other error stays one. */
export function unlessMissing(error: NodeJS.ErrnoException): undefined {
  if (error.code !== 'ENOENT') throw error;
}
