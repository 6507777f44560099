// Runs before Expo's preset, which replaces `fetch` with one that needs native code.
globalThis.nodeFetch = globalThis.fetch;
