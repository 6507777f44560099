import { LanguageUpdatePubSubData, LumetraPubSub } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';

import { ThemeValueProvider } from './ThemeValueProvider';

/** A new one for each language: text styles depend on it, and whoever has drawn a text has to ask again. */
export function useThemeValueProvider(selectedThemeID: string): ThemeValueProvider {
  const [provider, setProvider] = useState(() => new ThemeValueProvider(selectedThemeID));
  useEffect(() => {
    const renew = () => setProvider(new ThemeValueProvider(selectedThemeID));
    LumetraPubSub.subscribe(LanguageUpdatePubSubData.token, renew);
    return () => LumetraPubSub.unsubscribe(renew);
  }, [selectedThemeID]);
  return provider;
}
