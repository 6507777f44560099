export { AppConfig, Environments } from './AppConfig';
export { DotEnv } from './DotEnv';
