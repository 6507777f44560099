const MODULE = /^__d\([^]*?^\},(\d+),\[([\d,]*)\]\);$/gm;
const EXPORT = /\bexports(?:\.|, ['"])([\w$]+)/g;
const IMPORT = /^ {2}var ([\w$]+) = require\(_dependencyMap\[(\d+)\]\);$/gm;

/** Libraries that name types among their exports, or add exports in a way that this search does not see. */
const KNOWN = /^(_FB\w+|_resolveAssetSource|tslib_1)\./;

function importedNames(code: string, variable: string): string[] {
  const escaped = variable.replaceAll('$', '\\$');
  const named = code.matchAll(new RegExp(`(?<![\\w$.])${escaped}\\.([\\w$]+)`, 'g'));
  return [
    ...[...named].map(([, name]) => name!),
    ...(code.includes(`_interopDefault(${variable})`) ? ['default'] : []),
  ];
}

/**
 * The names that a module of a bundle imports although the other module does not export them. The compiler has checked
 * the source, so these exports were lost by the bundler.
 */
export function findLostExports(bundle: string): string[] {
  const modules = new Map(
    [...bundle.matchAll(MODULE)].map(([code, id, dependencies]) => {
      const exported = new Set([...code.matchAll(EXPORT)].map(([, name]) => name));
      return [id, { code, exported, dependencies: dependencies!.split(',') }];
    }),
  );
  const lost = [...modules.values()].flatMap(({ code, dependencies }) =>
    [...code.matchAll(IMPORT)].flatMap(([, variable, index]) => {
      const exported = modules.get(dependencies[Number(index)])?.exported;
      if (!exported?.has('__esModule')) return [];
      const names = importedNames(code, variable!).filter((name) => !exported.has(name));
      return names.map((name) => `${variable}.${name}`);
    }),
  );
  return [...new Set(lost)].filter((name) => !KNOWN.test(name));
}
