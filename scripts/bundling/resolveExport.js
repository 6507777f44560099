const { readFileSync } = require('node:fs');

const ts = require('typescript');

const exportsByFile = new Map();

/** A file's exported names, each with the specifier that it is passed on from unrenamed, and its `export *` sources. */
function exportsOf(file) {
  if (exportsByFile.has(file)) return exportsByFile.get(file);
  const names = new Map();
  const stars = [];
  const declare = (name) =>
    ts.isIdentifier(name)
      ? names.set(name.text, undefined)
      : name.elements.forEach((part) => declare(part.name));

  for (const node of ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest)
    .statements) {
    if (ts.isExportDeclaration(node)) {
      const from = node.moduleSpecifier?.text;
      if (node.isTypeOnly) continue;
      if (!node.exportClause) stars.push(from);
      else if (ts.isNamespaceExport(node.exportClause)) declare(node.exportClause.name);
      else
        for (const { name, propertyName } of node.exportClause.elements)
          names.set(name.text, propertyName ? undefined : from);
    } else if (node.modifiers?.some(({ kind }) => kind === ts.SyntaxKind.ExportKeyword)) {
      if (node.modifiers.some(({ kind }) => kind === ts.SyntaxKind.DefaultKeyword)) continue;
      if (ts.isInterfaceDeclaration(node) || ts.isTypeAliasDeclaration(node)) continue;
      for (const { name } of node.declarationList?.declarations ?? [node]) declare(name);
    }
  }
  exportsByFile.set(file, { names, stars });
  return { names, stars };
}

/**
 * Follows re-exports to the file that declares a name. A re-export under another name ends the search at its index.
 *
 * @param resolveFile gives the file that a specifier means in another file
 * @returns undefined when the file does not export the name
 */
function resolveExport(file, name, resolveFile) {
  if (!file || file.includes('node_modules')) return undefined;
  const { names, stars } = exportsOf(file);
  const follow = (specifier) => resolveExport(resolveFile(specifier, file), name, resolveFile);
  if (names.has(name)) return (names.get(name) && follow(names.get(name))) ?? file;
  for (const star of stars) {
    const found = follow(star);
    if (found) return found;
  }
  return undefined;
}

module.exports = { resolveExport };
