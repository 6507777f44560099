import { FormScrollView } from '@orlenta/platform';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraStatusBar } from '../../components/statusBar';
import { useScreenBottomDistance } from '../../hooks/useScreenBottomDistance';
import { scaleHeight, scaleWidth } from '../../scaling';
import { LumetraGround, useSceneryRoom, type Scenery } from './scenery';

interface FormPageProps extends Pick<Scenery, 'ground'> {
  children: ReactNode;
  /** At the lower edge of the screen; it scrolls with the rest when there is too little room. */
  footer?: ReactNode;
}

export function FormPage({ children, footer, ground }: FormPageProps) {
  const paddingBottom = useScreenBottomDistance();
  const { hasRoom, onLayout } = useSceneryRoom();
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
        {hasRoom && <LumetraGround picture={ground} />}
        <View onLayout={onLayout} style={styles.freeRoom} />
        <View style={styles.footer}>{footer}</View>
      </View>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: scaleHeight(24), paddingHorizontal: scaleWidth(24) },
  // Takes free room before the landscape does, so that a toast of two lines does not cover the title either.
  toastRoom: { flexGrow: 1000, maxHeight: scaleHeight(60) },
  end: { flexGrow: 1, marginHorizontal: -scaleWidth(24), paddingHorizontal: scaleWidth(24) },
  freeRoom: { flexGrow: 1 },
  footer: { paddingTop: scaleHeight(16), gap: scaleHeight(16) },
});
