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
