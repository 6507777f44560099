/** Whether the user typed the confirmation word. Many keyboards lack the dotted İ of the Turkish one. */
export function isDeleteWord(typed: string, word: string, language: string): boolean {
  const text = typed.trim().normalize();
  return text === word.normalize() || (language === 'tr' && text === 'SIL');
}
