import { type LumetraIcon, LumetraTouchable } from '@orlenta/lumetra';

interface RoundButtonProps {
  Icon: LumetraIcon;
  label: string;
  /** Without it the button is disabled. */
  onPress?: () => void;
}

/** A circular icon in a header. */
export const RoundButton = ({ Icon, label, onPress }: RoundButtonProps) => (
  <LumetraTouchable
    role="button"
    aria-label={label}
    opacity={1}
    hitSlop={8}
    disabled={!onPress}
    onPress={onPress}
  >
    <Icon size="large" opacity={onPress ? 1 : 0.5} />
  </LumetraTouchable>
);
