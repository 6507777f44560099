import type { Area } from '../areas';
import { operationRoutes } from './routes';

export const area: Area = {
  openRoutes: [operationRoutes],
  tidy: ({ telemetry }) => telemetry.dropOld(),
};
