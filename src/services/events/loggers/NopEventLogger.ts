import type { IEventLogger } from '../types';

/** Accepts every event and sends it nowhere. */
export class NopEventLogger implements IEventLogger {
  readonly identifier = 'nop';

  setEnabled(): void {}

  logEvent(): void {}
}
