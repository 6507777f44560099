import { LumetraButton, useLocalization } from '@orlenta/lumetra';
import { ignoreDoublePress } from '@orlenta/platform';

import { StateMessage, type StateMessageProps } from './StateMessage';

export interface RetryViewProps extends Partial<Pick<StateMessageProps, 'text' | 'style'>> {
  onRetry: () => void;
}

/** The load failed, and there is no earlier data to show. No toast repeats the message. */
export function RetryView({ onRetry, text, style }: RetryViewProps) {
  const { localize } = useLocalization();
  return (
    <StateMessage isAlert text={text || localize('global_iapErrorMessage_text')} style={style}>
      <LumetraButton
        size="small"
        variant="flex"
        title={localize('global_connectionErrorScreen_button_text')}
        onPress={() => {
          // The data comes in the button's place.
          ignoreDoublePress();
          onRetry();
        }}
      />
    </StateMessage>
  );
}
