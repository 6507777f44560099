import { EventEmitter } from 'node:events';

const events = new EventEmitter().setMaxListeners(0);

const AppState = {
  currentState: 'active',
  addEventListener(type: string, listener: (state: string) => void) {
    events.on(type, listener);
    return { remove: () => events.off(type, listener) };
  },
};

/** The user leaves the app or returns to it. */
export function setAppState(state: 'active' | 'inactive' | 'background'): void {
  AppState.currentState = state;
  events.emit('change', state);
}

export default AppState;
