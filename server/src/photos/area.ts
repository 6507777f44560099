import type { Area } from '../areas';
import { photoFileRoutes, photoRoutes } from './routes';

export const area: Area = {
  openRoutes: [photoFileRoutes],
  personalRoutes: [photoRoutes],
  tidy: ({ db }) => db.deleteFrom('photo').where('endsAt', '<', new Date()).execute(),
};
