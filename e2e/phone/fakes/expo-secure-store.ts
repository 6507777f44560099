/** The phone's keychain. */
export const entries = new Map<string, string>();

function checked(key: string): string {
  if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key provided to SecureStore: ${key}`);
  return key;
}

export const getItemAsync = async (key: string) => entries.get(checked(key)) ?? null;
export const setItemAsync = async (key: string, text: string) => void entries.set(checked(key), text);
export const deleteItemAsync = async (key: string) => void entries.delete(checked(key));
