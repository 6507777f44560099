import { createCipheriv, createDecipheriv, createHash, randomBytes } from 'node:crypto';

import { Platform } from 'react-native';

export { randomUUID } from 'node:crypto';

const IV_BYTES = 12;
const TAG_BYTES = 16;

const keyOf = (bytes: Buffer) => ({ bytes, encoded: async () => bytes.toString('base64') });
type Key = ReturnType<typeof keyOf>;

export const AESEncryptionKey = {
  generate: async () => keyOf(randomBytes(32)),
  import: async (base64: string) => keyOf(Buffer.from(base64, 'base64')),
};

export const AESSealedData = {
  fromCombined(combined: string | Uint8Array): Buffer {
    if (typeof combined !== 'string') return Buffer.from(combined);
    // Android's native function takes bytes only, whatever the types say.
    if (Platform.OS === 'android') throw new Error('Expected a Uint8Array');
    return Buffer.from(combined, 'base64');
  },
};

export async function aesEncryptAsync(plain: Uint8Array, key: Key) {
  const iv = randomBytes(IV_BYTES);
  const cipher = createCipheriv('aes-256-gcm', key.bytes, iv);
  const sealed = Buffer.concat([iv, cipher.update(plain), cipher.final(), cipher.getAuthTag()]);
  return { combined: async () => sealed.toString('base64') };
}

export async function aesDecryptAsync(sealed: Buffer, key: Key) {
  const decipher = createDecipheriv('aes-256-gcm', key.bytes, sealed.subarray(0, IV_BYTES));
  decipher.setAuthTag(sealed.subarray(-TAG_BYTES));
  const text = decipher.update(sealed.subarray(IV_BYTES, -TAG_BYTES));
  return new Uint8Array(Buffer.concat([text, decipher.final()]));
}

export const CryptoDigestAlgorithm = { SHA256: 'sha256' };

export const digestStringAsync = async (algorithm: string, text: string) =>
  createHash(algorithm).update(text).digest('hex');
