export { choiceControl } from './choiceControl';
export { ARROW_STEPS, arrowKeys, leaveGroup } from './choiceKeys';
