export { choiceControl } from './choiceControl';
export { arrowKeys, spaceKey } from './choiceKeys';
