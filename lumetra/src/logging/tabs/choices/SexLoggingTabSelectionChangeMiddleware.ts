import { QelSex } from './options';
import type { LoggingTabSelectionChangeMiddleware } from './useLoggingTabWithCheckboxGroup';

/** "No sex" excludes protected and unprotected sex. Masturbation goes with every answer. */
export const SexLoggingTabSelectionChangeMiddleware: LoggingTabSelectionChangeMiddleware = {
  invoke({ selections, item }) {
    if (item === QelSex.NoSex) return [item, ...selections.filter((other) => other === QelSex.Masturbation)];
    if (item === QelSex.Masturbation) return [...selections, item];
    return [...selections.filter((other) => other !== QelSex.NoSex), item];
  },
};
