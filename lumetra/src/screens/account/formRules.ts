const MIN_PASSWORD_LENGTH = 6;

export interface SignUpForm {
  name: string;
  surname: string;
  email: string;
  password: string;
}

/** Spaces do not count towards the password's length, but they are sent. */
export const isPasswordTooShort = (password: string) => password.trim().length < MIN_PASSWORD_LENGTH;

export const canSignUp = (
  { name, surname, email, password }: SignUpForm,
  isEmail: (text: string) => boolean,
) => isEmail(email) && name.trim() !== '' && surname.trim() !== '' && !isPasswordTooShort(password);

export const canChangePassword = (current: string, newPassword: string, confirmation: string) =>
  current !== '' && newPassword.length >= MIN_PASSWORD_LENGTH && confirmation.length >= MIN_PASSWORD_LENGTH;
