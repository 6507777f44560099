import { telemetryOutbox } from '../telemetry';
import { readable } from '../telemetry/readable';
import { isPageEnding } from './pageEnd';

const MAX_CONTEXT_LINES = 20;

const context: { label: string; data?: string }[] = [];
const attributes: Record<string, string> = {};

/** Reports of non-fatal errors. Nothing here ever throws. */
export const crashReports = {
  recordError(error: unknown, tag: string): void {
    if (isPageEnding()) return;
    try {
      const known = error instanceof Error;
      telemetryOutbox().add('crashReport', {
        tag,
        message: known ? `${error.name}: ${error.message}` : readable(error),
        stack: known ? error.stack?.slice(0, 4_000) : undefined,
        context: [...context, ...Object.entries(attributes).map(([label, data]) => ({ label, data }))],
      });
      context.length = 0;
    } catch {
      // A failure to report is ignored.
    }
  },

  /** A line of context for the next report. */
  log(label: string, data?: unknown): void {
    try {
      context.push({ label, data: data === undefined ? undefined : readable(data) });
      if (context.length > MAX_CONTEXT_LINES) context.shift();
    } catch {
      // As above.
    }
  },

  /** Attached to every later report, for example the user id. Null removes it. */
  setAttribute(name: string, value: string | null): void {
    if (value === null) delete attributes[name];
    else attributes[name] = value;
  },
};
