import { registerSingleton, registerTransient } from '../registration';
import { HighlightedElementClipPathConstructor } from './HighlightedElementClipPathConstructor';
import { WalkthroughTutorialService } from './WalkthroughTutorialService';

declare module '@orlenta/lumetra' {
  interface Services {
    IHighlightedElementClipPathConstructor: HighlightedElementClipPathConstructor;
    IWalkthroughTutorialService: WalkthroughTutorialService;
  }
  interface StoredEntries {
    WalkthroughTutorialEntry: {
      /** A tour was started on this device. */
      isCompleted: boolean;
      /** The connection was lost before a tour had started. Such a record counts as none. */
      hasCompleteFromInternetError: boolean;
    };
  }
}

export function registerWalkthroughTutorialServices(): void {
  registerSingleton('IWalkthroughTutorialService', WalkthroughTutorialService);
  registerTransient('IHighlightedElementClipPathConstructor', HighlightedElementClipPathConstructor);
}
