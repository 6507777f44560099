import { MAX_TITLE_LENGTH } from '@orlenta/contract';

/** The maximum length of a habit's name and of a sub-task's title. */
export const NAME_CHARACTER_LIMIT = MAX_TITLE_LENGTH;
