import {
  IcArrowRight,
  LumetraClickableLabel,
  type LumetraMargin,
  LumetraStyleFormatter,
  LumetraText,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface InfoHeaderProps {
  title: string;
  onPress: () => void;
  /** "EDIT" by default. */
  actionLabel?: string;
  margin?: LumetraMargin;
}

function Arrow() {
  const { themeValueProvider } = useTypedLumetraTheme();
  return <IcArrowRight size="small" color={themeValueProvider.getColor('habitGreen100')} />;
}

export function InfoHeader({ title, onPress, actionLabel, margin }: InfoHeaderProps) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <View style={[styles.line, LumetraStyleFormatter.formatMargin(margin)]}>
      <View accessible role="heading" aria-level={2} style={styles.title}>
        <LumetraText variant="headline3" color={themeValueProvider.getColor('globalUiCoolGray800')}>
          {title}
        </LumetraText>
      </View>
      <LumetraClickableLabel
        title={actionLabel ?? localize('editProfileScreen_editButton_text_UC')}
        color={themeValueProvider.getColor('habitGreen100')}
        TailIcon={Arrow}
        onPress={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(12) },
  title: { flex: 1 },
});
