import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { languageFor } from '../../texts/texts';
import type { Badge, BadgeGroup } from '../catalogue';

/** "first" is for the target 1; the others are the language's plural categories. {0} is the target. */
type Forms = Partial<Record<'first' | Intl.LDMLPluralRule, string>> & { other: string };
type GroupTexts = { title: string; name: Forms; description: Forms };

function load(language: string) {
  const file = join(import.meta.dirname, `${language}.json`);
  return {
    groups: JSON.parse(readFileSync(file, 'utf8')) as Record<BadgeGroup, GroupTexts>,
    plurals: new Intl.PluralRules(language),
    numbers: new Intl.NumberFormat(language, { numberingSystem: language === 'ar' ? 'arab' : 'latn' }),
  };
}

const loaded = new Map<string, ReturnType<typeof load>>();

export function badgeTexts({ group, target }: Badge, acceptLanguage?: string) {
  const language = languageFor(acceptLanguage);
  if (!loaded.has(language)) loaded.set(language, load(language));
  const { groups, plurals, numbers } = loaded.get(language)!;
  const textOf = (forms: Forms) =>
    (forms[target === 1 ? 'first' : plurals.select(target)] ?? forms.other).replace(
      '{0}',
      numbers.format(target),
    );
  const { title, name, description } = groups[group];
  return { groupName: title, badgeName: textOf(name), badgeDescription: textOf(description) };
}
