import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { root } from '../lib/run.mjs';

const readJson = (...path) => JSON.parse(readFileSync(join(...path), 'utf8'));

const LICENCE_FILE = /^(licen[cs]e|copying|notice)/i;
const COPYRIGHT = /^\W*copyright (\(c\)|©|\d).*$/gim;

/** The back end serves it to the pages of stories. Both other fonts are in the bundles. */
const SERVED_FONT = '@expo-google-fonts/m-plus-1p';

const phonePackages = ['android', 'ios'].flatMap((system) => readJson(import.meta.dirname, `${system}.json`));

const folderOf = (name) => join(root, 'node_modules', name);
const licenceFilesOf = (name) => readdirSync(folderOf(name)).filter((file) => LICENCE_FILE.test(file));
const textFile = (licence) => `scripts/licences/texts/${licence}.txt`;

/** For works that come without the text of their licence. */
const standardText = (licence, owner) =>
  `Copyright (c) ${owner}\n\n${readFileSync(join(root, textFile(licence)), 'utf8')}`;

function licencesOf(name) {
  const files = licenceFilesOf(name);
  if (files.length > 0) return files.map((file) => readFileSync(join(folderOf(name), file), 'utf8'));
  const { license, author } = readJson(folderOf(name), 'package.json');
  return [standardText(license, author?.name ?? author ?? `the authors of ${name}`)];
}

/** The packages that can be known before a build: those of the phone apps, and what the web app asks for itself. */
function knownPackages() {
  const own = ['.', 'lumetra', 'platform', 'contract'].flatMap((folder) =>
    Object.keys(readJson(root, folder, 'package.json').dependencies ?? {}),
  );
  return [...phonePackages, SERVED_FONT, ...own.filter((name) => !name.startsWith('@orlenta/'))];
}

/** What is missing for the notices of these packages, and how to mend it; undefined when nothing is. */
export function findLicenceProblem(packages = knownPackages()) {
  const missing = packages.filter((name) => !existsSync(folderOf(name)));
  const locked = readJson(root, 'package-lock.json').packages;
  const notInstalled = missing.find((name) => locked[`node_modules/${name}`]);
  if (notInstalled) return `The package ${notInstalled} is not installed. Run: npm ci`;
  if (missing.length > 0)
    return `scripts/licences lists a package that the project no longer has: ${missing[0]}. Update the lists with:
npx vitest run -c e2e/phone/release/vitest.config.mts --update`;

  for (const name of packages) {
    const { license } = readJson(folderOf(name), 'package.json');
    if (licenceFilesOf(name).length === 0 && !existsSync(join(root, textFile(license))))
      return `The package ${name} comes without the text of its licence, "${license}". Add the text as ${textFile(license)}`;
  }
  return undefined;
}

const escapeHtml = (text) => text.replace(/[&<>]/g, (character) => `&#${character.charCodeAt(0)};`);

/** Works under the same text are listed with their copyrights above it. */
function groupByText(works) {
  const groups = new Map();
  for (const { name, text } of works) {
    const terms = text.replace(COPYRIGHT, '').trim();
    const key = terms.replace(/\W+/g, ' ').toLowerCase();
    const group = groups.get(key) ?? { terms, owners: [] };
    groups.set(key, group);
    const copyrights = (text.match(COPYRIGHT) ?? []).map((line) => escapeHtml(line.trim()));
    group.owners.push([`<b>${escapeHtml(name)}</b>`, ...copyrights].join('\n'));
  }
  return [...groups.values()].map(
    ({ terms, owners }) => `<section>${owners.join('\n')}\n\n${escapeHtml(terms)}</section>`,
  );
}

/** The few marks that `NOTICE.md` uses. */
const htmlOfNotice = (notice) =>
  escapeHtml(notice)
    .replace(/\n*^(#+) (.*)\n+/gm, (_line, { length }, title) => `<h${length}>${title}</h${length}>`)
    .replace(/`([^`]+)`/g, '<code>$1</code>');

/** The page with the notices that the licences of others ask for: of the web app, both phone apps and their fonts. */
export function licencePage(webPackages) {
  const packages = [...new Set([...webPackages, ...phonePackages, SERVED_FONT])].sort();
  const works = [
    ...packages.flatMap((name) => licencesOf(name).map((text) => ({ name, text }))),
    ...readJson(import.meta.dirname, 'nativeLibraries.json').map(({ name, licence, owner }) => ({
      name,
      text: standardText(licence, owner),
    })),
  ];
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Notices · Orlenta</title>
<link rel="stylesheet" href="/content/assets/fonts.css">
<style>
  body { font: 14px/1.5 Inter, system-ui, sans-serif; overflow-wrap: break-word; white-space: pre-line; max-width: 40rem; margin: 0 auto; padding: 2rem 1.5rem; color: #242e42; background: #fff }
  h1 { font-size: 1.6em; line-height: 1.25; margin: 0 0 1rem }
  h2 { font-size: 1.2em; margin: 2rem 0 .5rem }
  section + section { margin-top: 2.5rem }
</style>
${htmlOfNotice(readFileSync(join(root, 'NOTICE.md'), 'utf8')).trim()}<h2>Libraries and fonts</h2>
${groupByText(works).join('')}
</html>`;
}
