export { GradientFill } from './GradientFill';
