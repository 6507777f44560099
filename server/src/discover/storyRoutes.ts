import { sql } from 'kysely';
import Type from 'typebox';

import { change } from '../http/change';
import type { EndpointRoutes } from '../http/endpoints';
import { Instant, text } from '../http/fields';
import { languageFor } from '../texts/texts';
import { found, inLanguage, library } from './library';

/** How long a seen story stays behind the unseen ones. */
const COOLDOWN_SECONDS = 7 * 24 * 60 * 60;
/** A story left open overnight must not distort the totals. */
const MAX_COUNTED_MS = 10 * 60 * 1000;

const StoryId = text(100);
const Milliseconds = Type.Number({ minimum: 0 });
const counted = (milliseconds: number) => Math.round(Math.min(milliseconds, MAX_COUNTED_MS));

export const storyRoutes: EndpointRoutes = async (app) => {
  const list = { querystring: Type.Object({ tag: text(100) }) };
  app.get('/api/v1/story/list', { schema: list }, async (request) => {
    const language = languageFor(request.headers['accept-language']);
    const seen = await app.db
      .selectFrom('seenStory')
      .select(['storyId', 'seenAt'])
      .where('accountId', '=', request.account.id)
      .execute();
    return [...library.stories.values()]
      .filter(({ tag, text }) => tag === request.query.tag && text.has(language))
      .map(({ id, text, picturePath }) => {
        const seenAt = seen.find(({ storyId }) => storyId === id)?.seenAt;
        return {
          id,
          title: found(text, language).title,
          thumbnail: app.publicUrl(request) + picturePath,
          isSeen: seenAt !== undefined,
          seenDate: seenAt?.toISOString() ?? null,
          cooldown: COOLDOWN_SECONDS,
        };
      });
  });

  app.get(
    '/api/v1/story/items/:id',
    { schema: { params: Type.Object({ id: StoryId }) } },
    async (request) => {
      // The app writes the identifier between literal braces.
      const story = found(library.stories, request.params.id.replace(/^\{(.*)\}$/, '$1'));
      const { pages } = inLanguage(story.text, languageFor(request.headers['accept-language'])).text;
      return pages.map(({ picturePath, text }, index) => ({
        id: `${story.id}-${index + 1}`,
        image: app.publicUrl(request) + picturePath,
        text,
      }));
    },
  );

  const seen = Type.Object({ storyId: StoryId, seenDate: Instant });
  app.post('/api/v1/story/seen', { schema: { body: seen } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { id: storyId } = found(library.stories, request.body.storyId);
      const seenAt = new Date(request.body.seenDate);
      await db
        .insertInto('seenStory')
        .values({ accountId: request.account.id, storyId, seenAt })
        .onConflict((conflict) => conflict.columns(['accountId', 'storyId']).doUpdateSet({ seenAt }))
        .execute();
    }),
  );

  const view = Type.Object({
    storyId: StoryId,
    isWatchComplete: Type.Boolean(),
    watchDuration: Milliseconds,
    thumbStopDuration: Milliseconds,
  });
  app.post('/api/v1/story/analytic', { schema: { body: view } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { storyId, isWatchComplete, watchDuration, thumbStopDuration } = request.body;
      await sql`
        insert into story_total as total values (${found(library.stories, storyId).id}, 1,
          ${Number(isWatchComplete)}, ${counted(watchDuration)}, ${counted(thumbStopDuration)})
        on conflict (story_id) do update set
          views = total.views + 1,
          complete_views = total.complete_views + excluded.complete_views,
          watched_ms = total.watched_ms + excluded.watched_ms,
          paused_ms = total.paused_ms + excluded.paused_ms`.execute(db);
    }),
  );
};
