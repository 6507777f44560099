import { FormScrollView } from '@orlenta/platform';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraStatusBar } from '../../components/statusBar';
import { useScreenBottomDistance } from '../../formatters/useScreenBottomDistance';
import { scaleHeight, scaleWidth } from '../../scaling';

interface FormPageProps {
  children: ReactNode;
  /** At the lower edge of the screen; it scrolls with the rest when there is too little room. */
  footer?: ReactNode;
}

export function FormPage({ children, footer }: FormPageProps) {
  const paddingBottom = useScreenBottomDistance();
  return (
    <FormScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      <LumetraStatusBar />
      {children}
      <View style={styles.footer}>{footer}</View>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: scaleHeight(24), paddingHorizontal: scaleWidth(24) },
  footer: { marginTop: 'auto', paddingTop: scaleHeight(24), gap: scaleHeight(16) },
});
