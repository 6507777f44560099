import type { Area } from '../areas';
import { themePictureRoutes } from './routes';

export const area: Area = { openRoutes: [themePictureRoutes] };
