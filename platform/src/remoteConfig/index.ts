import { openTextStore } from '../storage';

/** A value and where it came from: "remote" when the server sent it, "static" when nobody did. */
export interface RemoteConfigValue {
  asString(): string;
  getSource(): 'remote' | 'static';
}

export interface RemoteConfig {
  setConfigSettings(settings: { minimumFetchIntervalMillis: number }): Promise<void>;
  /** Asks the server and makes its values the active ones; rejects when there is no sound answer. */
  fetchAndActivate(): Promise<void>;
  /** The active values. */
  getAll(): Record<string, RemoteConfigValue>;
  getValue(key: string): RemoteConfigValue;
}

interface FetchedConfig {
  fetchedAt: number;
  values: Record<string, string>;
}

const STORE_KEY = 'remoteConfig';
/** The app's start waits for the answer. */
const TIME_OUT = 5_000;

function textsOf(answer: unknown): Record<string, string> {
  if (typeof answer !== 'object' || answer === null || Array.isArray(answer)) {
    throw new Error('The remote configuration is not a record');
  }
  return Object.fromEntries(Object.entries(answer).filter(([, value]) => typeof value === 'string'));
}

async function askServer(url: string): Promise<Record<string, string>> {
  const abortion = new AbortController();
  const timer = setTimeout(() => abortion.abort(), TIME_OUT);
  try {
    const response = await fetch(url, { signal: abortion.signal, cache: 'no-cache' });
    if (!response.ok) throw new Error(`The remote configuration answers with status ${response.status}`);
    return textsOf(await response.json());
  } finally {
    clearTimeout(timer);
  }
}

function lastFetched(): FetchedConfig | undefined {
  try {
    const { fetchedAt, values } = JSON.parse(openTextStore().getItem(STORE_KEY) ?? '');
    return { fetchedAt, values: textsOf(values) };
  } catch {
    return undefined;
  }
}

const valueOf = (text: string | undefined): RemoteConfigValue => ({
  asString: () => text ?? '',
  getSource: () => (text === undefined ? 'static' : 'remote'),
});

/**
 * The values that a person can change on the server while the app is out in the world.
 *
 * Without a minimum interval every start asks the server, so that a change shows at the next one.
 */
export function openRemoteConfig(host: string): RemoteConfig {
  let minimumInterval = 0;
  let active = new Map<string, string>();

  return {
    async setConfigSettings({ minimumFetchIntervalMillis }) {
      minimumInterval = minimumFetchIntervalMillis;
    },

    async fetchAndActivate() {
      let config = lastFetched();
      const age = Date.now() - (config?.fetchedAt ?? 0);
      if (!config || age < 0 || age >= minimumInterval) {
        config = { fetchedAt: Date.now(), values: await askServer(`${host}/api/v1/remote-config`) };
        openTextStore().setItem(STORE_KEY, JSON.stringify(config));
      }
      active = new Map(Object.entries(config.values));
    },

    getAll: () => Object.fromEntries([...active].map(([key, text]) => [key, valueOf(text)])),
    getValue: (key) => valueOf(active.get(key)),
  };
}
