import { registerSingleton } from '../registration';
import { MotivationService } from './MotivationService';

declare module '@orlenta/lumetra' {
  interface Services {
    IMotivationService: MotivationService;
  }
}

export function registerMotivationService(): void {
  registerSingleton('IMotivationService', MotivationService);
}
