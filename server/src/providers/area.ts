import type { Area } from '../areas';
import { popUpRoutes } from './browsers';
import { deleteExpiredTokens } from './usedTokens';

export const area: Area = { openRoutes: [popUpRoutes], tidy: ({ db }) => deleteExpiredTokens(db) };
