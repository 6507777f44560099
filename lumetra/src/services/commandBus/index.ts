export { Command } from './Command';
export { CommandBus } from './CommandBus';
export type * from './ICommandBus';
