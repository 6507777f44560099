export { CacheService, type DownloadReport, type ICacheService } from './CacheService';
