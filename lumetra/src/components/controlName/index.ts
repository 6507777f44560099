export { useControlName } from './useControlName';
