const { nodeFetch } = globalThis as unknown as { nodeFetch: typeof fetch };

export const serverUrl = process.env.EXPO_PUBLIC_SERVER_URL!;

/** The address of every request so far. */
export const requestedUrls: string[] = [];

const pending = new Set<Promise<unknown>>();

/**
 * Jest compiles modules synchronously, with a cold cache for longer than a new connection may wait for its request.
 * Such a request is sent again; changes carry an idempotency key.
 */
const fetchWithRetry: typeof fetch = (...args) => nodeFetch(...args).catch(() => nodeFetch(...args));

/** Node's `fetch`, with the request counted as pending until its whole body has arrived. */
export const trackedFetch: typeof fetch = (...args) => {
  requestedUrls.push(String(args[0]));
  const request = fetchWithRetry(...args).then(async (response) => {
    await response.clone().arrayBuffer();
    return response;
  });
  pending.add(request);
  return request.finally(() => pending.delete(request));
};

export async function networkIdle(): Promise<void> {
  while (pending.size > 0) await Promise.allSettled(pending);
}
