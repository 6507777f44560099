/**
 * A question, with the type of its answer.
 *
 * @example
 * class GetHabitListQuery extends Query<QueryAnswer<Habit[]>> {
 *   readonly identifier = 'GetHabitList';
 * }
 * const { data } = await queryProcessor.processAsync(new GetHabitListQuery());
 */
export abstract class Query<Answer> {
  abstract readonly identifier: string;
  /** Carries the type and does not exist when the app runs. */
  protected answer?(): Answer;
}
