import { FormScrollView } from '@orlenta/platform';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraStatusBar } from '../../components/statusBar';
import { useScreenBottomDistance } from '../../formatters/useScreenBottomDistance';
import { scaleHeight, scaleWidth } from '../../scaling';
import { useToastsBelowHeader } from '../../toaster';
import { LumetraGround, type Scenery } from './scenery';

interface FormPageProps extends Pick<Scenery, 'ground'> {
  children: ReactNode;
  /** At the lower edge of the screen; it scrolls with the rest when there is too little room. */
  footer?: ReactNode;
}

export function FormPage({ children, footer, ground }: FormPageProps) {
  const paddingBottom = useScreenBottomDistance();
  useToastsBelowHeader('screen');
  return (
    <FormScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      <LumetraStatusBar />
      <LumetraGround picture={ground} />
      <View style={styles.toastRoom} />
      {children}
      <View style={styles.footer}>{footer}</View>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: scaleHeight(24), paddingHorizontal: scaleWidth(24) },
  // Where there is room to spare, a toast does not cover the title either.
  toastRoom: { flexGrow: 1, maxHeight: scaleHeight(36) },
  footer: { marginTop: 'auto', paddingTop: scaleHeight(24), gap: scaleHeight(16) },
});
