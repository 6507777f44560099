import { LanguageUpdatePubSubData, LumetraPubSub } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';

import { ThemeValueProvider } from './ThemeValueProvider';

/** Creates a new provider when the language changes, so that texts render again with that language's styles. */
export function useThemeValueProvider(selectedThemeID: string): ThemeValueProvider {
  const [provider, setProvider] = useState(() => new ThemeValueProvider(selectedThemeID));
  useEffect(() => {
    const renew = () => setProvider(new ThemeValueProvider(selectedThemeID));
    LumetraPubSub.subscribe(LanguageUpdatePubSubData.token, renew);
    return () => LumetraPubSub.unsubscribe(renew);
  }, [selectedThemeID]);
  return provider;
}
