import { handlersByIdentifier, type HandlerTable } from '../lists/handlersByIdentifier';
import type { Command } from './Command';
import type { IAsyncCommandHandler, ICommandBus, ICommandHandler } from './ICommandBus';

export class CommandBus implements ICommandBus {
  // The handler tables are static because the bus is transient: all instances share them.
  private static commandHandlers?: HandlerTable<ICommandHandler>;
  private static asyncCommandHandlers?: HandlerTable<IAsyncCommandHandler>;

  init(): void {
    CommandBus.commandHandlers ??= handlersByIdentifier('ICommandHandler');
    CommandBus.asyncCommandHandlers ??= handlersByIdentifier('IAsyncCommandHandler');
  }

  send(command: Command): unknown {
    this.init();
    const handler = CommandBus.commandHandlers?.get(command.identifier);
    if (!handler) throw new Error(`No ICommandHandler found with id: ${command.identifier}`);
    return handler.handle(command);
  }

  // Not an async function: a missing handler must fail at the call, not in a promise that nobody awaits.
  sendAsync(command: Command): Promise<void> {
    this.init();
    const handler = CommandBus.asyncCommandHandlers?.get(command.identifier);
    if (!handler) throw new Error(`No IAsyncCommandHandler found with id: ${command.identifier}`);
    return handler.handleAsync(command);
  }
}
