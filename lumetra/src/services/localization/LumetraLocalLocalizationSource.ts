import {
  LumetraEmojiNameFiles,
  LumetraExtraLocalizationFiles,
  LumetraLocalizationFiles,
} from '../../localization/LumetraLocalizationFiles';
import { TableLocalizationSource } from './TableLocalizationSource';

/** The design system's own texts: the last resort. */
export class LumetraLocalLocalizationSource extends TableLocalizationSource {
  readonly localizationSourcePriority = 9999;
  protected readonly files = [LumetraLocalizationFiles, LumetraExtraLocalizationFiles, LumetraEmojiNameFiles];
}
