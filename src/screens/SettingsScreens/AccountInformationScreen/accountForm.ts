import { useState } from 'react';

export interface AccountForm {
  name: string;
  surname: string;
  nickname: string;
}

/** Something has changed, apart from blanks around it, and both names are filled in. */
export function canSave(form: AccountForm, stored: AccountForm): boolean {
  const hasChanged = (['name', 'surname', 'nickname'] as const).some(
    (field) => form[field].trim() !== stored[field].trim(),
  );
  return hasChanged && form.name.trim() !== '' && form.surname.trim() !== '';
}

/** The edited form. The other fields follow the store, which may receive another device's change. */
export function useAccountForm(stored: AccountForm) {
  const [edits, setEdits] = useState<Partial<AccountForm>>({});
  return {
    form: { ...stored, ...edits },
    edits,
    change: (field: keyof AccountForm, text: string) =>
      setEdits((current) => ({ ...current, [field]: text })),
  };
}
