const { statSync } = require('node:fs');
const { dirname, resolve } = require('node:path');

const SOURCE_ROOT = resolve(__dirname, '../../src');

function isIndex(specifier, importer) {
  if (/^@orlenta\/|(Index|Illustrations|\/index)$/.test(specifier)) return true;
  if (!/^[.#]/.test(specifier)) return false;
  const path = resolve(dirname(importer), specifier.replace(/^#/, SOURCE_ROOT));
  return statSync(path, { throwIfNoEntry: false })?.isDirectory() ?? false;
}

/**
 * Babel plugin that gives every name imported from an index its own import, so that the resolver can go straight to
 * the module that declares it (see `resolveExport.js`). Otherwise one import of an index would put all modules behind
 * it into the same chunk.
 *
 * `import { a, b } from '#/hooks'` becomes `import { a } from '#/hooks?a'; import { b } from '#/hooks?b'`.
 */
module.exports = ({ types }) => ({
  visitor: {
    Program(program, { filename }) {
      if (filename.includes('node_modules')) return;
      program.node.body = program.node.body.flatMap((node) => {
        const isNamed = (specifier) =>
          types.isImportSpecifier(specifier) || types.isExportSpecifier(specifier);
        if (!node.source || !node.specifiers?.length || !node.specifiers.every(isNamed)) return node;
        if (!isIndex(node.source.value, filename)) return node;
        return node.specifiers.map((specifier) => ({
          ...node,
          specifiers: [specifier],
          source: types.stringLiteral(`${node.source.value}?${(specifier.imported ?? specifier.local).name}`),
        }));
      });
      program.scope.crawl();
    },
  },
});
