import {
  LumetraEmojiNameFiles,
  LumetraExtraLocalizationFiles,
  LumetraLocalizationFiles,
} from '../../localization/LumetraLocalizationFiles';
import { TableLocalizationSource } from './TableLocalizationSource';

/** The design system's own translations, with the lowest priority. */
export class LumetraLocalLocalizationSource extends TableLocalizationSource {
  readonly localizationSourcePriority = 9999;
  protected readonly files = [LumetraLocalizationFiles, LumetraExtraLocalizationFiles, LumetraEmojiNameFiles];
}
