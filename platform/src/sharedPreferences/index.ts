import { openTextStore } from '../storage';

const keyIn = (store: string, key: string) => `SharedPreferences/${store}/${key}`;

/** Texts that the app shares with its home-screen widget, in named stores. Every operation may reject. */
export const sharedPreferences = {
  getItem: async (key: string, store: string) => openTextStore().getItem(keyIn(store, key)),
  setItem: async (key: string, text: string, store: string) =>
    void openTextStore().setItem(keyIn(store, key), text),
  removeItem: async (key: string, store: string) => openTextStore().removeItem(keyIn(store, key)),
};
