import { TableLocalizationSource } from '@orlenta/lumetra';

import { AppExtraLocalizationFiles, AppLocalizationFiles } from './AppLocalizationFiles';

/** The app's own texts. They win over the design system's. */
export class LocalLocalizationSource extends TableLocalizationSource {
  readonly localizationSourcePriority = 2;
  protected readonly files = [AppLocalizationFiles, AppExtraLocalizationFiles];
}
