import {
  addBlock,
  addHandler,
  type BackButtonHandler,
  isBlocked,
  isListening,
  onBackPress,
} from './handlers';
import { watchBackPresses } from './watchBackPresses';

const forwardListeners = new Set<() => void>();
const onForward = () => forwardListeners.forEach((listener) => listener());

const watch =
  typeof window === 'undefined'
    ? undefined
    : watchBackPresses(window, { isListening, onBackPress, isBlocked, onForwardPress: onForward });

export function addBackButtonHandler(handler: BackButtonHandler): () => void {
  watch?.layFloor();
  return addHandler(handler);
}

export function blockBackButton(): () => void {
  watch?.layFloor();
  return addBlock();
}

export function onForwardPress(listener: () => void): () => void {
  forwardListeners.add(listener);
  return () => void forwardListeners.delete(listener);
}
