import {
  IcReload,
  LumetraClickableLabel,
  type LumetraClickableLabelProps,
  useLocalization,
} from '@orlenta/lumetra';
import { ignoreDoublePress } from '@orlenta/platform';

import { useTypedLumetraTheme } from '#/hooks';

const useColor = () => useTypedLumetraTheme().themeValueProvider.getColor('habitGreen100');

function Arrow() {
  return <IcReload size="small" color={useColor()} />;
}

/** For a part of a screen that failed to load, and has no room for a `RetryView`. */
export function RetryLink({
  onRetry,
  ...placement
}: Omit<LumetraClickableLabelProps, 'title' | 'onPress'> & { onRetry: () => void }) {
  const { localize } = useLocalization();
  return (
    <LumetraClickableLabel
      title={localize('global_connectionErrorScreen_button_text')}
      color={useColor()}
      TailIcon={Arrow}
      onPress={() => {
        // The data comes in the button's place.
        ignoreDoublePress();
        onRetry();
      }}
      {...placement}
    />
  );
}
