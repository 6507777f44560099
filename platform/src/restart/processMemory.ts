import { openTextStore } from '../storage';

const STORE_KEY = 'ProcessMemory';

/** What the JavaScript must still know after its restart, because the system tells it again how the app was launched. */
interface ProcessMemory {
  /** Those of the present window. */
  followedLinks: string[];
  /** See `isFirstTimeInProcess`. */
  tasks: string[];
}

/** What the JavaScript kept before its last restart. An app that has been closed meanwhile starts with an empty memory. */
function takeKeptMemory(): ProcessMemory {
  const store = openTextStore();
  const text = store.getItem(STORE_KEY);
  if (!text) return { followedLinks: [], tasks: [] };
  store.removeItem(STORE_KEY);
  return JSON.parse(text) as ProcessMemory;
}

let memory: ProcessMemory | undefined;

export const processMemory = (): ProcessMemory => (memory ??= takeKeptMemory());

export const keepProcessMemory = () =>
  void openTextStore().setItem(STORE_KEY, JSON.stringify(processMemory()));

/** False when the task was done before a restart of the JavaScript. */
export function isFirstTimeInProcess(task: string): boolean {
  const { tasks } = processMemory();
  if (tasks.includes(task)) return false;
  tasks.push(task);
  return true;
}
