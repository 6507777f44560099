import axios from 'axios';

import { DotEnv } from '#/config/DotEnv';

const TIMEOUT_MS = 5_000;

/** Whether the back end responds, with any status code. */
export const isServerAnswering = (): Promise<boolean> =>
  axios.get(`${DotEnv.VELORA_APP_API_HOST}/health`, { timeout: TIMEOUT_MS, validateStatus: null }).then(
    () => true,
    () => false,
  );
