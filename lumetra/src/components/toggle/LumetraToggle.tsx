import { scaleWidth } from '../../scaling';
import { Switch, type LumetraToggleProps } from './Switch';

/**
 * Shows whether something is on. It takes no presses itself.
 *
 * @example
 * <LumetraSelectionListItem type="toggle" label={localize('reminders')} isSelected={isOn} onPress={flip} />
 */
export const LumetraToggle = (props: LumetraToggleProps) => <Switch {...props} scaleDown={scaleWidth} />;
