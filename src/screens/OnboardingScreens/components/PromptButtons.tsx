import { LumetraButton, scaleHeight, scaleWidth, useScreenBottomDistance } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

interface PromptButtonsProps {
  acceptTitle: string;
  skipTitle: string;
  isAcceptDisabled?: boolean;
  onAccept: () => void;
  onSkip: () => void;
}

/** The two answers at the bottom of a screen that opens over the pager. */
export function PromptButtons({
  acceptTitle,
  skipTitle,
  isAcceptDisabled,
  onAccept,
  onSkip,
}: PromptButtonsProps) {
  const bottomDistance = useScreenBottomDistance();
  return (
    <View style={[styles.buttons, { paddingBottom: bottomDistance }]}>
      <LumetraButton size="large" title={acceptTitle} disabled={isAcceptDisabled} onPress={onAccept} />
      <LumetraButton
        size="large"
        variant="text-only"
        title={skipTitle}
        tapColor="rgba(255, 255, 255, 0.2)"
        onPress={onSkip}
      />
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: scaleHeight(8), paddingHorizontal: scaleWidth(24) } });
