export * from '../habits/commands/commitCommands';
export * from '../habits/commands/habitCommands';
export * from '../journal/commands';
export * from '../user/commands';
