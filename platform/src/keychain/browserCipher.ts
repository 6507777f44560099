import { createStore, get, update } from 'idb-keyval';

/**
 * The WebCrypto key is non-extractable. Over plain HTTP, as when a phone opens a server in the home network, WebCrypto
 * is unavailable; there the key is raw bytes and a library does the encryption.
 */
type Key = CryptoKey | Uint8Array<ArrayBuffer>;

const NONCE_LENGTH = 12;
const KEY_NAME = 'key';
const keyStore = createStore('keychain', 'keys');

async function createKey(): Promise<Key> {
  if (!crypto.subtle) return crypto.getRandomValues(new Uint8Array(32));
  return crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
}

async function loadKey(): Promise<Key> {
  const fresh = await createKey();
  try {
    // In one transaction, so that two tabs that start together agree on one key.
    await update<Key>(KEY_NAME, (known) => known ?? fresh, keyStore);
    return (await get<Key>(KEY_NAME, keyStore)) ?? fresh;
  } catch {
    // IndexedDB is unavailable, so the key is kept in memory and the data is readable in this run only.
    return fresh;
  }
}

let key: Promise<Key> | undefined;

async function applyCipher(
  direction: 'encrypt' | 'decrypt',
  nonce: Uint8Array<ArrayBuffer>,
  data: Uint8Array<ArrayBuffer>,
): Promise<Uint8Array> {
  const secret = await (key ??= loadKey());
  if (secret instanceof Uint8Array) {
    const { gcm } = await import('@noble/ciphers/aes.js');
    return gcm(secret, nonce)[direction](data);
  }
  return new Uint8Array(await crypto.subtle[direction]({ name: 'AES-GCM', iv: nonce }, secret, data));
}

export async function encrypt(text: string): Promise<string> {
  const nonce = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
  const data = await applyCipher('encrypt', nonce, new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...nonce, ...data));
}

/** Null when the text was not encrypted here, or with a key that is gone. */
export async function decrypt(sealed: string): Promise<string | null> {
  try {
    const bytes = Uint8Array.from(atob(sealed), (character) => character.charCodeAt(0));
    const data = await applyCipher('decrypt', bytes.slice(0, NONCE_LENGTH), bytes.slice(NONCE_LENGTH));
    return new TextDecoder().decode(data);
  } catch {
    return null;
  }
}
