/** `crypto.subtle` is missing on pages served without TLS. */
export async function sha256(text: string): Promise<string> {
  const hashes = await import('@noble/hashes/sha2.js');
  const digest = hashes.sha256(new TextEncoder().encode(text));
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
}
