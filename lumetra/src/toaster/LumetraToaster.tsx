import { ignoreDoublePress } from '@orlenta/platform';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { LiveRegion } from '../components/liveRegion';
import { LumetraPressable } from '../primitives';
import { LumetraCustomToaster } from './LumetraCustomToaster';
import { StandardToastBox } from './StandardToastBox';
import type { ToastMessage } from './toastMessages';
import { useToastTop } from './toastPlace';
import type { Toaster } from './ToastQueue';
import { useToastMotion } from './useToastMotion';

export interface LumetraToasterProps {
  ref?: Ref<Toaster>;
  /** Called when the toast has finished hiding. */
  onToasterHide: () => void;
}

/** Shows one toast at a time at the top of the screen without blocking it. */
export function LumetraToaster({ ref, onToasterHide }: LumetraToasterProps) {
  const [{ count, message }, setShown] = useState<{ count: number; message?: ToastMessage }>({ count: 0 });
  const toast = useRef<Pick<Toaster, 'hide'>>(null);

  useImperativeHandle(
    ref,
    () => ({
      show(next) {
        if (next) setShown((previous) => ({ count: previous.count + 1, message: next }));
      },
      hide: () => toast.current?.hide(),
    }),
    [],
  );

  if (!message) return null;
  return (
    <Toast
      key={count}
      ref={toast}
      message={message}
      onExited={() => {
        setShown({ count });
        onToasterHide();
      }}
    />
  );
}

/** When another screen's header needs its place. */
const MOVE = { transitionProperty: 'marginTop', transitionDuration: 200 } as const;

interface ToastProps {
  ref: Ref<Pick<Toaster, 'hide'>>;
  message: ToastMessage;
  onExited: () => void;
}

function Toast({ ref, message, onExited }: ToastProps) {
  const marginTop = useToastTop();
  const { hide, swipe, style, onLayout } = useToastMotion(marginTop, onExited);
  useImperativeHandle(ref, () => ({ hide }));
  const dismiss = () => {
    ignoreDoublePress();
    hide();
  };

  return (
    // The toaster is outside the app's gesture root, so it needs its own.
    <GestureHandlerRootView pointerEvents="box-none" style={styles.layer}>
      <GestureDetector gesture={swipe}>
        <Animated.View
          testID="lumetraToasterModal"
          onLayout={onLayout}
          style={[styles.toast, MOVE, { marginTop }, style]}
        >
          <LiveRegion
            isAlert
            text={message.type === 'custom' ? `${message.title}\n${message.message}` : message.message}
          >
            {message.type === 'custom' ? (
              <View>
                <LumetraPressable
                  accessibilityLabel={message.title}
                  onPress={() => {
                    message.onGoToDetail?.();
                    if (message.shouldHideOnPress) dismiss();
                  }}
                  style={StyleSheet.absoluteFill}
                />
                <LumetraCustomToaster {...message} onClose={dismiss} />
              </View>
            ) : (
              <StandardToastBox {...message} />
            )}
          </LiveRegion>
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, start: 0, end: 0, alignItems: 'center' },
  toast: { alignSelf: 'center' },
});
