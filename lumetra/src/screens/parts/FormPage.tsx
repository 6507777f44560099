import { FormScrollView } from '@orlenta/platform';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraStatusBar } from '../../components/statusBar';
import { useScreenBottomDistance } from '../../hooks/useScreenBottomDistance';
import { scaleHeight, scaleWidth } from '../../scaling';
import { useToastsBelowHeader } from '../../toaster';
import { LumetraGround, type Scenery } from './scenery';

/** Below this free height, the landscape's trees would stand behind buttons and texts. */
const MIN_FREE_HEIGHT = scaleWidth(64);

interface FormPageProps extends Pick<Scenery, 'ground'> {
  children: ReactNode;
  /** At the lower edge of the screen; it scrolls with the rest when there is too little room. */
  footer?: ReactNode;
}

export function FormPage({ children, footer, ground }: FormPageProps) {
  const paddingBottom = useScreenBottomDistance();
  useToastsBelowHeader('screen');
  const [freeHeight, setFreeHeight] = useState(0);
  return (
    <FormScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <LumetraStatusBar />
      <View style={styles.toastRoom} />
      {children}
      <View style={[styles.end, { paddingBottom }]}>
        {freeHeight >= MIN_FREE_HEIGHT && <LumetraGround picture={ground} />}
        <View
          onLayout={({ nativeEvent }) => setFreeHeight(nativeEvent.layout.height)}
          style={styles.freeRoom}
        />
        <View style={styles.footer}>{footer}</View>
      </View>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: scaleHeight(24), paddingHorizontal: scaleWidth(24) },
  // Where there is room to spare, a toast does not cover the title either.
  toastRoom: { flexGrow: 1, maxHeight: scaleHeight(36) },
  end: { flexGrow: 1, marginHorizontal: -scaleWidth(24), paddingHorizontal: scaleWidth(24) },
  freeRoom: { flexGrow: 1 },
  footer: { paddingTop: scaleHeight(24), gap: scaleHeight(16) },
});
