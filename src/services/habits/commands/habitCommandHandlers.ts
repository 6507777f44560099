import {
  CommitCompletionStatusUpdateCommandHandler,
  CommitStickerUpdateCommandHandler,
} from './commitHandlers';
import {
  UpdateHabitCompletionStatusCommandHandler,
  UpdateSubHabitCompletionStatusCommandHandler,
} from './completionHandlers';
import { InsertOrUpdateHabitCommandHandler } from './InsertOrUpdateHabitCommandHandler';
import { DeleteHabitItemCommandHandler, SkipHabitItemCommandHandler } from './removalHandlers';
import { DeleteHabitStickerCommandHandler, UpdateStickerHabitDataCommandHandler } from './stickerHandlers';

export const habitCommandHandlers = {
  InsertOrUpdateHabitCommandHandler,
  UpdateStickerHabitDataCommandHandler,
  UpdateHabitCompletionStatusCommandHandler,
  DeleteHabitItemCommandHandler,
  SkipHabitItemCommandHandler,
  DeleteHabitStickerCommandHandler,
  UpdateSubHabitCompletionStatusCommandHandler,
  CommitStickerUpdateCommandHandler,
  CommitCompletionStatusUpdateCommandHandler,
};
