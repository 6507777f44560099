import type { Area } from '../areas';

export const area: Area = {
  async onDelete({ app, db, accountId }) {
    const account = await db
      .selectFrom('account')
      .select('email')
      .where('id', '=', accountId)
      .executeTakeFirst();
    await app.outbox.removeAllOf(accountId, account?.email ?? null);
  },
};
