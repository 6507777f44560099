import { elementOf } from '@orlenta/platform';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type AlertButton } from 'react-native';
import { create } from 'zustand';

import { LumetraButton, type LumetraButtonVariant } from '../components/button';
import { LumetraContainer } from '../components/container';
import { modalEntries, modalExits } from '../components/modal/modalAnimations';
import { ModalPresenter } from '../components/modal/ModalPresenter';
import { ModalTitle } from '../components/modal/ModalTitle';
import { LumetraText } from '../primitives';
import { useLocalization } from '../provider/LocalizationProvider';
import { useLumetraTheme } from '../provider/ThemeContext';
import { scaleHeight, scaleWidth } from '../scaling';
import type { SystemAlert } from './systemAlert';

/** The visible alert, followed by the queued ones. */
const useAlerts = create<{ count: number; alerts: readonly (SystemAlert & { id: number })[] }>(() => ({
  count: 0,
  alerts: [],
}));

export const showSystemAlert = (alert: SystemAlert): void =>
  useAlerts.setState(({ count, alerts }) => ({
    count: count + 1,
    alerts: [...alerts, { ...alert, id: count }],
  }));

export function AlertHost() {
  const alert = useAlerts(({ alerts }) => alerts[0]);
  return (
    alert && (
      <AlertCard
        key={alert.id}
        alert={alert}
        onExited={() => useAlerts.setState(({ alerts }) => ({ alerts: alerts.slice(1) }))}
      />
    )
  );
}

const variants: Record<NonNullable<AlertButton['style']>, LumetraButtonVariant> = {
  default: 'primary',
  cancel: 'secondary',
  destructive: 'error',
};

function AlertCard({ alert, onExited }: { alert: SystemAlert; onExited: () => void }) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const [isVisible, setIsVisible] = useState(true);
  const buttonColumn = useRef<View>(null);

  const buttons = alert.buttons.length
    ? alert.buttons
    : [{ text: localize('connectHealth_errorAlert_button_text') }];
  const press = (button?: AlertButton) => {
    if (!button || !isVisible) return;
    setIsVisible(false);
    button.onPress?.();
  };

  useEffect(() => {
    // Wait a frame, so that the modal first records the previously focused element.
    const frame = requestAnimationFrame(() => {
      elementOf(buttonColumn.current!).querySelector('button')?.focus();
    });
    return () => cancelAnimationFrame(frame);
  }, []);

  return (
    <View style={StyleSheet.absoluteFill}>
      <ModalPresenter
        isVisible={isVisible}
        position="center"
        swipeDirections={[]}
        backdropColor={themeValueProvider.getColor('modalBackdropColor')}
        backdropOpacity={0.48}
        entry={modalEntries.popIn}
        exit={modalExits.popOut}
        entryMs={250}
        exitMs={200}
        onHidden={onExited}
        onSwiped={() => {}}
        onBackdropPress={() => {}}
        onDismiss={() =>
          press(buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel'))
        }
        style={{ paddingHorizontal: scaleWidth(24) }}
      >
        <LumetraContainer style={styles.card}>
          <ModalTitle>
            <LumetraText variant="headline2" color={themeValueProvider.getColor('dialogTitleTextColor')}>
              {alert.title}
            </LumetraText>
          </ModalTitle>
          {!!alert.message && (
            <ScrollView>
              <LumetraText
                variant="body1Regular"
                color={themeValueProvider.getColor('dialogDescriptionTextColor')}
              >
                {alert.message}
              </LumetraText>
            </ScrollView>
          )}
          <View ref={buttonColumn} style={styles.buttons}>
            {buttons.map((button, index) => (
              <LumetraButton
                key={index}
                size="large"
                variant={variants[button.style ?? 'default']}
                title={button.text}
                onPress={() => press(button)}
              />
            ))}
          </View>
        </LumetraContainer>
      </ModalPresenter>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, padding: scaleWidth(24), gap: scaleHeight(12), borderRadius: scaleWidth(14) },
  buttons: { marginTop: scaleHeight(12), gap: scaleHeight(8) },
});
