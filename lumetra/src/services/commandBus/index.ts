export { Command } from './Command';
export { CommandBus } from './CommandBus';
export type * from './ICommandBus';
export { reportOutcome } from './reportOutcome';
