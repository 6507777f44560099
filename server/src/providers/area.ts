import type { Area } from '../areas';
import { popUpRoutes } from './browsers';
import { deleteExpiredCodes } from './exchangedCodes';
import { deleteExpiredTokens } from './usedTokens';

export const area: Area = {
  openRoutes: [popUpRoutes],
  async tidy({ db }) {
    await deleteExpiredCodes(db);
    await deleteExpiredTokens(db);
  },
};
