import type { Area } from '../areas';
import { legalRoutes } from './routes';

export const area: Area = { openRoutes: [legalRoutes] };
