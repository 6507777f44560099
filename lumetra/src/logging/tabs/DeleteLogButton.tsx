/*
 * Renders the delete button that the logging tabs share. The caller's props are spread first, so
 * the fixed look and title win over them. The press starts the deletion and does not wait for its
 * promise.
 */
import { LumetraButton } from '../../components/button';
import type { LumetraMargin } from '../../primitives';
import { useLocalization, useLumetraTheme } from '../../provider';

interface DeleteLogButtonProps {
  onPress: () => Promise<unknown>;
  disabled?: boolean;
  margin?: LumetraMargin;
}

export function DeleteLogButton({ onPress, ...props }: DeleteLogButtonProps) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  return (
    <LumetraButton
      {...props}
      size="large"
      variant="text-only"
      title={localize('calendarScreen_deleteLogLabel_title_text')}
      color={themeValueProvider.getColor('miradelSystemError500')}
      onPress={() => void onPress()}
    />
  );
}
