import { useLocalization } from '@orlenta/lumetra';

import { useTypedLumetraTheme } from '#/hooks';

import { SwitchRow } from './SwitchRow';

interface ReminderSelectionListItemProps {
  isEnabled: boolean;
  isClickable: boolean;
  /** The row does not change the switch itself; the owner passes the new `isEnabled`. */
  onTogglePress: () => void;
}

export function ReminderSelectionListItem({
  isEnabled,
  isClickable,
  onTogglePress,
}: ReminderSelectionListItemProps) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <SwitchRow
      variant="body3Medium"
      color={themeValueProvider.getColor(isClickable ? 'globalUiCoolGray400' : 'globalUiCoolGray200')}
      label={localize('habitScreen_banner_reminder_text')}
      isActive={isEnabled}
      isDisabled={!isClickable}
      onPress={onTogglePress}
    />
  );
}
