import { IcCheck, LumetraButton, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeInDown, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';

const FADE_MS = 750;

interface ContractConfirmButtonProps {
  /** Called for the first press only. */
  onPress: () => void;
  /** Despite its name: whether the user has signed. The button is enabled only then. */
  buttonDisabled?: boolean;
}

/** Turns into a green check when it is pressed. */
export function ContractConfirmButton({ onPress, buttonDisabled: isSigned }: ContractConfirmButtonProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const isBusy = useRef(false);
  const opacity = useSharedValue(1);

  const confirm = () => {
    if (isBusy.current) return;
    isBusy.current = true;
    onPress();
    opacity.set(withTiming(0, { duration: FADE_MS }));
  };

  const buttonStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const checkStyle = useAnimatedStyle(() => ({ opacity: 1 - opacity.get() }));
  const backgroundColor = themeValueProvider.getColor('globalUiSystemSuccess');
  return (
    <Animated.View entering={FadeInDown}>
      <Animated.View style={buttonStyle}>
        <LumetraButton
          size="large"
          title={localize('signContractScreen_confirmButton_text')}
          disabled={!isSigned}
          onPress={confirm}
        />
      </Animated.View>
      <Animated.View style={[styles.check, { backgroundColor }, checkStyle]}>
        <IcCheck color={themeValueProvider.getColor('white')} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  check: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleWidth(12),
    pointerEvents: 'none',
  },
});
