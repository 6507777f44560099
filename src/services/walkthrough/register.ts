import { registerSingleton, registerTransient } from '../registration';
import { HighlightedElementClipPathConstructor } from './HighlightedElementClipPathConstructor';
import { WalkthroughTutorialService } from './WalkthroughTutorialService';

declare module '@orlenta/lumetra' {
  interface Services {
    IHighlightedElementClipPathConstructor: HighlightedElementClipPathConstructor;
    IWalkthroughTutorialService: WalkthroughTutorialService;
  }
}

export function registerWalkthroughTutorialServices(): void {
  registerSingleton('IWalkthroughTutorialService', WalkthroughTutorialService);
  registerTransient('IHighlightedElementClipPathConstructor', HighlightedElementClipPathConstructor);
}
