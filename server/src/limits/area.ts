import type { Area } from '../areas';

export const area: Area = {
  tidy: ({ db }) => db.deleteFrom('limitUsage').where('endsAt', '<', new Date()).execute(),
};
