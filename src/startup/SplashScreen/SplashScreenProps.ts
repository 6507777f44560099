import type { ReactNode } from 'react';

export interface SplashScreenProps {
  /** The services have started: the splash plays its exit. */
  isLoaded: boolean;
  children?: ReactNode;
}
