/**
 * A read request, typed with its result.
 *
 * @example
 * class GetHabitListQuery extends Query<QueryAnswer<Habit[]>> {
 *   readonly identifier = 'GetHabitList';
 * }
 * const { data } = await queryProcessor.processAsync(new GetHabitListQuery());
 */
export abstract class Query<Answer> {
  abstract readonly identifier: string;
  /** Only carries the result type; it does not exist at run time. */
  protected answer?(): Answer;
}
