import { LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';

import { pictures, proportions } from '#/assets/pictures';
import { useTypedLumetraTheme } from '#/hooks';

interface OnboardingStatementCardProps {
  cardTitle: string;
  cardImage: keyof typeof pictures;
}

export function OnboardingStatementCard({ cardTitle, cardImage }: OnboardingStatementCardProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <View style={[styles.card, { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') }]}>
      <Image
        accessibilityLabel=""
        source={pictures[cardImage]}
        style={{ width: '100%', aspectRatio: proportions[cardImage] }}
      />
      <LumetraText
        variant="headline2"
        alignSelf="center"
        textAlign="center"
        margin={{ top: scaleHeight(8), bottom: scaleHeight(24), horizontal: scaleWidth(20) }}
      >
        {cardTitle}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: scaleWidth(24),
    boxShadow: `0px ${scaleHeight(4)}px ${scaleWidth(24)}px rgba(36, 46, 66, 0.1)`,
  },
});
