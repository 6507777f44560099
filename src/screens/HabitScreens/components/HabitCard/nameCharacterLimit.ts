import { LONGEST_TITLE } from '@orlenta/contract';

/** The maximum length of a habit's name and of a sub-task's title. */
export const NAME_CHARACTER_LIMIT = LONGEST_TITLE;
