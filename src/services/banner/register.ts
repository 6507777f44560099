import { registerList } from '../registration';
import { GetBannerDataQueryExecutor } from './GetBannerDataQuery';

export function registerBannerQuery(): void {
  registerList('IQueryExecutor', { GetBannerDataQueryExecutor });
}
