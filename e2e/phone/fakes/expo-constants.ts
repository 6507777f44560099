import { serverUrl } from '../support/network';

export default { expoConfig: { extra: { serverUrl } } };
