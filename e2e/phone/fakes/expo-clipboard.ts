export const clipboard = { text: '' };

export async function setStringAsync(text: string): Promise<boolean> {
  clipboard.text = text;
  return true;
}
