import { addBlock, addHandler, type BackButtonHandler, isListening, onBackPress } from './handlers';
import { watchBackPresses } from './watchBackPresses';

const watch =
  typeof window === 'undefined' ? undefined : watchBackPresses(window, { isListening, onBackPress });

export function addBackButtonHandler(handler: BackButtonHandler): () => void {
  watch?.layFloor();
  return addHandler(handler);
}

export function blockBackButton(): () => void {
  watch?.layFloor();
  return addBlock();
}
