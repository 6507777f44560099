export { VerticalGradient } from '@orlenta/lumetra';
