export { advertising } from './advertising';
export { Att } from './types';
