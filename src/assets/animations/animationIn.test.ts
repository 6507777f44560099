import { expect, it } from 'vitest';

import { AppConfig } from '#/config/AppConfig';

import { animationIn } from './animationIn';

it.each(['valueTodayAnimation', 'valueDiscoverAnimation', 'valueJournalAnimation', 'bestStreak'] as const)(
  'has a %s of its own for each language of the app',
  async (family) => {
    const documents = await Promise.all(
      AppConfig.availableLanguages.map((tag) => animationIn(family, tag)()),
    );
    expect(new Set(documents.map((document) => JSON.stringify(document.default))).size).toBe(
      documents.length,
    );
  },
);
