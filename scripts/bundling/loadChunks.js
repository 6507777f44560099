// Runs in the browser export, in the place of Expo's implementation of `import()`. See `splitBundle.js`.

/** A request can also stall without ever failing. */
const TIMEOUT_MS = 30_000;

const downloads = new Map();
const stalled = new Set();

function loadScript(url) {
  if (downloads.has(url)) return downloads.get(url);
  const download = new Promise((resolve, reject) => {
    const script = document.createElement('script');
    // The browser would answer the same address with the stalled request.
    script.src = stalled.has(url) ? `${url}?${Date.now()}` : url;
    const fail = () => {
      clearTimeout(timer);
      // The next import tries again.
      downloads.delete(url);
      script.remove();
      reject(new Error(`Loading ${url} failed`));
    };
    const timer = setTimeout(() => {
      stalled.add(url);
      fail();
    }, TIMEOUT_MS);
    script.onerror = fail;
    script.onload = () => {
      clearTimeout(timer);
      // After a timeout the next import needs no second download.
      downloads.set(url, Promise.resolve());
      resolve();
    };
    document.head.append(script);
  });
  downloads.set(url, download);
  return download;
}

module.exports = async function asyncRequire(moduleId) {
  const { folder, filesById } = globalThis.__chunks;
  await Promise.all((filesById[moduleId] ?? []).map((file) => loadScript(folder + file)));
  return require.importAll(moduleId);
};
