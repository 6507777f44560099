import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraStatusBar } from '../../components/statusBar';
import { useScreenBottomDistance } from '../../formatters/useScreenBottomDistance';
import { scaleHeight, scaleWidth } from '../../scaling';
import { ScreenDescription, ScreenTitle } from './texts';

interface NoticePageProps {
  icon: ReactNode;
  title: string;
  description: string;
  button: ReactNode;
}

/** Shows the outcome of a step, with one button to continue. */
export function NoticePage({ icon, title, description, button }: NoticePageProps) {
  const paddingBottom = useScreenBottomDistance();
  return (
    <View style={[styles.page, { paddingBottom }]}>
      <LumetraStatusBar />
      <View aria-live="polite" style={styles.notice}>
        <View style={styles.icon}>{icon}</View>
        <ScreenTitle textAlign="center">{title}</ScreenTitle>
        <ScreenDescription textAlign="center">{description}</ScreenDescription>
      </View>
      {button}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: scaleWidth(24) },
  notice: { flex: 1, justifyContent: 'center' },
  icon: { alignSelf: 'center', marginBottom: scaleHeight(24) },
});
