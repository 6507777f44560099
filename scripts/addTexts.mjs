// Adds texts to the extra tables of all languages, or replaces them, and keeps the keys sorted:
//
//   node scripts/addTexts.mjs app|lumetra texts.json
//
// The file holds { "area_name": { "en": "…", "ar": "…", … } }. A key whose value is null is removed.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';

const FOLDERS = { app: 'src/localization/extras', lumetra: 'lumetra/src/localization/extras' };
const ROW = /^ {2}(\w+): (".*"),$/;

const [target, file] = process.argv.slice(2);
if (!FOLDERS[target] || !file) throw new Error('Usage: node scripts/addTexts.mjs app|lumetra texts.json');

const folder = join(import.meta.dirname, '..', FOLDERS[target]);
const languages = readdirSync(folder)
  .filter((name) => /^\w+\.ts$/.test(name))
  .map((name) => basename(name, '.ts'));
const additions = Object.entries(JSON.parse(readFileSync(file, 'utf8')));

for (const [key, texts] of additions) {
  if (!/^[a-z]\w*$/.test(key)) throw new Error(`"${key}" is not a valid key.`);
  const missing = languages.filter((language) => texts && !texts[language]);
  if (missing.length > 0) throw new Error(`${key} has no text in: ${missing.join(', ')}`);
}

for (const language of languages) {
  const path = join(folder, `${language}.ts`);
  const lines = readFileSync(path, 'utf8').split('\n');
  const start = lines.indexOf('export default {') + 1;
  const end = lines.findLastIndex((line) => line.startsWith('}'));
  const rows = new Map(
    lines.slice(start, end).map((line) => {
      if (!ROW.test(line)) throw new Error(`${path}: expected one double-quoted text per line: ${line}`);
      return line.match(ROW).slice(1);
    }),
  );
  for (const [key, texts] of additions) {
    if (texts) rows.set(key, JSON.stringify(texts[language]));
    else rows.delete(key);
  }
  const sorted = [...rows.keys()].sort().map((key) => `  ${key}: ${rows.get(key)},`);
  writeFileSync(path, [...lines.slice(0, start), ...sorted, ...lines.slice(end)].join('\n'));
}
