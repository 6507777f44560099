import { LumetraPubSub, PersonChangedPubSubData } from '@orlenta/lumetra';
import { useEffect, useRef, useState } from 'react';

/** What is being saved or could not be saved, by form. */
const inputs = new Map<string, unknown>();
const saving = new Set<unknown>();
LumetraPubSub.subscribe(PersonChangedPubSubData.token, () => inputs.clear());

/** Whether a form will open with what it could not save. */
export const hasUnsavedInput = (): boolean => inputs.size > 0;

/**
 * Keeps what a form could not save, also when the user has left it during the request: the form opens with it the next
 * time. Whoever leaves it then without another try discards it, unless it is still being saved.
 *
 * @param form nothing is kept while it is undefined
 * @example
 * const { input, keepDuring } = useUnsavedInput<Draft>('newHabit');
 * const [draft, setDraft] = useState(input ?? emptyDraft);
 * const { result } = await keepDuring(draft, () => save(draft));
 */
export function useUnsavedInput<Input>(form: string | undefined) {
  const [input] = useState(() => (form === undefined ? undefined : (inputs.get(form) as Input | undefined)));
  const hasTried = useRef(false);

  useEffect(
    () => () => {
      if (form !== undefined && !hasTried.current && !saving.has(inputs.get(form))) inputs.delete(form);
    },
    [form],
  );

  async function keepDuring<Outcome extends { result?: boolean }>(
    current: Input,
    save: () => Promise<Outcome>,
  ): Promise<Outcome> {
    if (form === undefined) return save();
    hasTried.current = true;
    inputs.set(form, current);
    saving.add(current);
    const outcome = await save();
    saving.delete(current);
    if (outcome.result && inputs.get(form) === current) inputs.delete(form);
    return outcome;
  }

  return { input, keepDuring };
}
