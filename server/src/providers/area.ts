import type { Area } from '../areas';
import { popUpRoutes } from './browsers';

export const area: Area = { openRoutes: [popUpRoutes] };
