// Runs in the browser export, in the place of Expo's implementation of `import()`. See `splitBundle.js`.

const downloads = new Map();

function loadScript(url) {
  if (downloads.has(url)) return downloads.get(url);
  const download = new Promise((resolve, reject) => {
    const script = Object.assign(document.createElement('script'), { src: url, onload: resolve });
    script.onerror = () => {
      // The next import tries again.
      downloads.delete(url);
      script.remove();
      reject(new Error(`Loading ${url} failed`));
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
