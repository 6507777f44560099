export type PluralGroup = 'one' | 'two' | 'few' | 'many' | 'other';

type Rule = (count: number) => PluralGroup;

const oneOrMore: Rule = (count) => (count === 1 ? 'one' : 'other');
const upToOneOrMore: Rule = (count) => (count < 2 ? 'one' : 'other');
const always: Rule = () => 'other';

const rules: Readonly<Record<string, Rule | undefined>> = {
  ar(count) {
    if (count === 1) return 'one';
    if (count === 2) return 'two';
    const rest = count % 100;
    if (rest >= 3 && rest <= 10) return 'few';
    return rest > 10 ? 'many' : 'other';
  },
  fr: upToOneOrMore,
  he: (count) => (count === 2 ? 'two' : oneOrMore(count)),
  id: always,
  ja: always,
  pt: upToOneOrMore,
  ru(count) {
    const isTeen = count % 100 >= 11 && count % 100 <= 14;
    if (isTeen) return 'many';
    if (count % 10 === 1) return 'one';
    return count % 10 >= 2 && count % 10 <= 4 ? 'few' : 'many';
  },
};

/** The plural category of a count. Hermes has no Intl.PluralRules. */
export function getPluralGroup(language: string, count: number): PluralGroup {
  return (rules[language] ?? oneOrMore)(count);
}
