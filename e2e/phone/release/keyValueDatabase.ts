import { SQLiteStorage } from '../fakes/expo-sqlite/kv-store';

/** What each statement of `expo-sqlite/kv-store` does, and the column that it returns. */
const STATEMENTS: [
  RegExp,
  column: string,
  run: (store: SQLiteStorage, key: string, text: string) => unknown,
][] = [
  [/^SELECT value/, 'value', (store, key) => store.getItemSync(key)],
  [/^SELECT COUNT/, 'count', (store) => store.getLengthSync()],
  [/^PRAGMA user_version/, 'user_version', () => 1],
  [/^INSERT/, '', (store, key, text) => store.setItemSync(key, text)],
  [/^DELETE/, '', (store, key) => void store.removeItemSync(key)],
];

/** The native half of the app's key-value stores. */
export function keyValueDatabase(SharedObject: new () => object) {
  class NativeStatement extends SharedObject {
    sql = '';

    private get statement() {
      const statement = STATEMENTS.find(([pattern]) => pattern.test(this.sql));
      if (!statement) throw new Error(`The key-value store has a new statement: ${this.sql}`);
      return statement;
    }

    runSync({ store }: NativeDatabase, parameters: Record<string, string>) {
      const [key = '', text = ''] = Object.values(parameters);
      const value = this.statement[2](store, key, text);
      return { lastInsertRowId: 0, changes: 1, firstRowValues: value == null ? [] : [value] };
    }
    runAsync = async (...args: Parameters<NativeStatement['runSync']>) => this.runSync(...args);
    getColumnNamesSync = () => [this.statement[1]];
    getColumnNamesAsync = async () => this.getColumnNamesSync();
    stepSync = () => null;
    stepAsync = async () => null;
    finalizeSync() {}
    async finalizeAsync() {}
  }

  class NativeDatabase extends SharedObject {
    readonly store = new SQLiteStorage();

    prepareSync = (statement: NativeStatement, sql: string) => void (statement.sql = sql);
    prepareAsync = async (statement: NativeStatement, sql: string) => this.prepareSync(statement, sql);
    initSync() {}
    async initAsync() {}
    /** Creates tables and opens transactions. */
    execSync() {}
    async execAsync() {}
  }

  return { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/databases' };
}
