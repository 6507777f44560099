/** Shared code below this size is copied into each chunk that needs it: a request would cost more than the bytes. */
const MIN_SHARED_CHUNK_BYTES = 10_000;

function staticClosure(modules, roots, excluded = new Set()) {
  const found = new Set(roots.filter((id) => !excluded.has(id)));
  for (const id of found)
    for (const next of modules.get(id).imports) if (!excluded.has(next)) found.add(next);
  return found;
}

/**
 * Divides modules into the entry and the chunks of the lazy imports. What several lazy imports share is downloaded
 * with the first of them, never at the start.
 *
 * @param modules by id: `{ code, imports, lazyImports }`
 * @returns the entry's module ids, and the chunks as `{ ids, neededBy }`
 */
function planChunks(modules, entryIds) {
  const entry = staticClosure(modules, entryIds);
  const neededBy = new Map();
  const lazyRoots = new Set([...entry].flatMap((id) => modules.get(id).lazyImports));
  for (const root of lazyRoots) {
    for (const id of staticClosure(modules, [root], entry)) {
      neededBy.set(id, [...(neededBy.get(id) ?? []), root]);
      modules.get(id).lazyImports.forEach((next) => lazyRoots.add(next));
    }
  }

  const chunks = new Map();
  const add = (roots, ids) => {
    if (!chunks.has(roots.join())) chunks.set(roots.join(), { ids: [], neededBy: roots });
    chunks.get(roots.join()).ids.push(...ids);
  };
  for (const [id, roots] of neededBy) add(roots, [id]);
  for (const [key, { ids, neededBy: roots }] of [...chunks]) {
    const bytes = ids.reduce((sum, id) => sum + modules.get(id).code.length, 0);
    if (roots.length === 1 || bytes >= MIN_SHARED_CHUNK_BYTES) continue;
    chunks.delete(key);
    roots.forEach((root) => add([root], ids));
  }
  return { entry: [...entry], chunks: [...chunks.values()] };
}

module.exports = { planChunks };
