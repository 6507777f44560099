export * from './arrows';
export * from './brands';
export * from './controls';
export * from './exceptions';
export * from './people';
export * from './things';
