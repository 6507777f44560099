export * from './button';
export * from './buttonWithGradient';
export * from './clickableLabel';
export * from './portal';
export * from './socialLoginButton';
export * from './textOnlyButton';
