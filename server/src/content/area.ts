import type { Area } from '../areas';
import { contentRoutes } from './routes';

export const area: Area = { personalRoutes: [contentRoutes] };
