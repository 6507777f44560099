const { createHash } = require('node:crypto');
const { parse } = require('node:path');

const { planChunks } = require('./planChunks');

const FOLDER = '_expo/static/js/web/';
/** Makes V8 compile the entry on another thread while it downloads, not function by function while the app starts. */
const COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';
const MODULE_ID = /\},\s*(\d+),\s*\[[^\]]*\](?:,\s*"[^"]*")?\);\s*$/;

const fileName = (name, source) =>
  `${name}-${createHash('sha256').update(source).digest('hex').slice(0, 12)}.js`;

/** Cuts a bundle into its runtime, its module definitions by id, and the calls that start it. */
function parseBundle(source) {
  const start = source.search(/^__d\(/m);
  const end = source.search(/^__r\(\d+\);/m);
  const definitions = source.slice(start, end).split(/^(?=__d\()/m);
  return {
    runtime: source.slice(0, start),
    codeById: new Map(definitions.map((code) => [Number(code.match(MODULE_ID)[1]), code])),
    startCalls: source.slice(end),
  };
}

function split(bundle, graph, idOf) {
  const { runtime, codeById, startCalls } = parseBundle(bundle.source);
  const modules = new Map();
  for (const { path, dependencies } of graph.dependencies.values()) {
    if (!codeById.has(idOf(path))) continue;
    const ids = (isLazy) =>
      [...dependencies.values()]
        .filter(({ absolutePath, data }) => absolutePath && Boolean(data.data.asyncType) === isLazy)
        .map(({ absolutePath }) => idOf(absolutePath))
        .filter((id) => codeById.has(id));
    modules.set(idOf(path), {
      path,
      code: codeById.get(idOf(path)),
      imports: ids(false),
      lazyImports: ids(true),
    });
  }

  const entryIds = [...startCalls.matchAll(/__r\((\d+)\)/g)].map(([, id]) => Number(id));
  const { entry, chunks } = planChunks(modules, entryIds);
  const codeOf = (ids) =>
    ids
      .toSorted((a, b) => a - b)
      .map((id) => codeById.get(id))
      .join('');
  const filesById = {};
  const artifacts = chunks.map(({ ids, neededBy }) => {
    const source = codeOf(ids);
    const name = fileName(neededBy.length > 1 ? 'shared' : parse(modules.get(neededBy[0]).path).name, source);
    neededBy.forEach((id) => (filesById[id] ??= []).push(name));
    return { ...bundle, filename: FOLDER + name, source, metadata: { isAsync: true, requires: [] } };
  });

  const manifest = `globalThis.__chunks=${JSON.stringify({ folder: `/${FOLDER}`, filesById })};\n`;
  // A stack trace that includes the script's top level makes V8 parse the whole script again.
  const start = `queueMicrotask(()=>{${startCalls}\n});`;
  const source = COMPILE_HINT + manifest + runtime + codeOf(entry) + start;
  return [{ ...bundle, filename: FOLDER + fileName('entry', source), source }, ...artifacts];
}

/**
 * Wraps Expo's serializer and splits the browser export itself. Expo's own splitting puts every module that two lazy
 * screens share into one chunk, which the start has to wait for. `loadChunks.js` reads the manifest written here.
 */
function withSplitBundle(serialize) {
  const serializer = async (entryPoint, preModules, graph, options) => {
    if (graph.transformOptions.platform !== 'web' || options.dev)
      return serialize(entryPoint, preModules, graph, options);
    const serializerOptions = { ...options.serializerOptions, splitChunks: false };
    const result = await serialize(entryPoint, preModules, graph, { ...options, serializerOptions });
    const idOf = (path) => options.createModuleId(path, { platform: 'web', environment: 'client' });
    const artifacts = result.artifacts.flatMap((artifact) =>
      artifact.type === 'js' ? split(artifact, graph, idOf) : artifact,
    );
    return { ...result, artifacts };
  };
  return Object.assign(serializer, serialize);
}

module.exports = { withSplitBundle };
