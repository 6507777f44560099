import Type, { type Static, type TProperties, type TSchema } from 'typebox';

import { COLOURS, RHYTHMS, UNITS } from '../../content/presets';
import { LANGUAGES } from '../../texts/texts';

const record = <Fields extends TProperties>(fields: Fields) =>
  Type.Object(fields, { additionalProperties: false });
const keyOf = <Table extends object>(table: Table) =>
  Type.Unsafe<keyof Table & string>(Type.Enum(Object.keys(table)));
const Text = Type.String({ minLength: 1 });
const Day = Type.String({ format: 'date' });
const byLanguage = <Value extends TSchema>(value: Value) =>
  Type.Record(Type.String({ pattern: `^(${LANGUAGES.join('|')})$` }), value, { additionalProperties: false });

export const Categories = Type.Array(
  record({
    name: Text,
    /** The name, unless the app knows the category by another identifier. */
    id: Type.Optional(Text),
    color: Type.Optional(Type.String({ pattern: '^#[0-9A-F]{6}$' })),
    title: byLanguage(Text),
  }),
);

export const ArticleHead = record({ title: Text, subtitle: Text });
export const EnglishArticleHead = record({
  ...ArticleHead.properties,
  category: Text,
  published: Day,
  routine: Type.Optional(Text),
});

export const Routine = Type.Record(
  Type.String(),
  record({
    title: Type.Optional(byLanguage(Type.String({ minLength: 1, maxLength: 40 }))),
    symbol: Type.Optional(Text),
    colour: Type.Optional(keyOf(COLOURS)),
    goal: Type.Optional(Type.Tuple([Type.Integer({ minimum: 1 }), keyOf(UNITS)])),
    at: Type.Optional(
      Type.Unsafe<`${string}:${string}`>(Type.String({ pattern: '^([01]\\d|2[0-3]):[0-5]\\d$' })),
    ),
    repeat: Type.Optional(keyOf(RHYTHMS)),
  }),
);

export const QuizText = record({
  title: Text,
  introduction: Text,
  /** Answers run from the one that fits the first result to the one that fits the last. */
  questions: Type.Array(record({ question: Text, answers: Type.Array(Text, { minItems: 2 }) }), {
    minItems: 3,
  }),
  results: Type.Array(record({ title: Text, text: Text }), { minItems: 2 }),
});
export const EnglishQuizText = record({
  ...QuizText.properties,
  category: Text,
  published: Day,
  routine: Type.Optional(Text),
});

export const StoryFile = record({
  category: Text,
  tag: Text,
  published: Day,
  title: byLanguage(Text),
  pages: Type.Array(
    record({
      picture: Text,
      heading: byLanguage(Type.String({ minLength: 1, maxLength: 40 })),
      text: byLanguage(Type.String({ minLength: 1, maxLength: 170 })),
    }),
    { minItems: 1 },
  ),
});

export const PageTexts = byLanguage(
  record({
    start: Text,
    back: Text,
    close: Text,
    share: Text,
    result: Text,
    routine: Text,
    again: Text,
    openApp: Text,
    notFound: Text,
  }),
);

export type QuizText = Static<typeof QuizText>;
export type PageText = Static<typeof PageTexts>[string];
