import { useState } from 'react';

export interface AccountForm {
  name: string;
  surname: string;
  nickname: string;
}

const FIELDS = ['name', 'surname', 'nickname'] as const;

/**
 * The edited form, which begins with the edits of a save that has failed. The other fields follow the store, which may
 * receive another device's change.
 */
export function useAccountForm(stored: AccountForm, unsaved?: Partial<AccountForm>) {
  const [edits, setEdits] = useState(unsaved ?? {});
  const [hasSaveFailed, setHasSaveFailed] = useState(unsaved !== undefined);
  const form = { ...stored, ...edits };
  const hasChanged = FIELDS.some((field) => form[field].trim() !== stored[field].trim());
  return {
    form,
    edits,
    /** The server may have made a change whose save failed. Then nothing differs, but the form is still open. */
    canSave: (hasChanged || hasSaveFailed) && form.name.trim() !== '' && form.surname.trim() !== '',
    onSaveFailed: () => setHasSaveFailed(true),
    change: (field: keyof AccountForm, text: string) =>
      setEdits((current) => ({ ...current, [field]: text })),
  };
}
