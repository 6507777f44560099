export class SQLiteStorage {
  private readonly texts = new Map<string, string>();

  getLengthSync = () => this.texts.size;
  getItemSync = (key: string) => this.texts.get(key) ?? null;
  setItemSync = (key: string, text: string) => void this.texts.set(key, text);
  removeItemSync = (key: string) => this.texts.delete(key);
  getItemAsync = async (key: string) => this.getItemSync(key);
  setItemAsync = async (key: string, text: string) => this.setItemSync(key, text);
  removeItemAsync = async (key: string) => this.removeItemSync(key);
}

export default new SQLiteStorage();
