import { LumetraButton, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useQelNavigation, useQelRoute } from '#/hooks';

/** Holds the place of a screen that does not exist yet, and names it. */
export function placeholderScreen(screenName: string) {
  return function PlaceholderScreen() {
    const navigation = useQelNavigation();
    const { name } = useQelRoute();
    return (
      <View style={styles.fill}>
        <LumetraText variant="headline2" alignSelf="center">
          {screenName}
        </LumetraText>
        <LumetraText variant="body2Regular" alignSelf="center">
          {name}
        </LumetraText>
        {navigation.canGoBack() && (
          <LumetraButton
            variant="flex"
            alignSelf="center"
            title="←"
            accessibilityLabel="Back"
            onPress={navigation.goBack}
          />
        )}
      </View>
    );
  };
}

const styles = StyleSheet.create({
  fill: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleHeight(16),
    padding: scaleWidth(24),
  },
});
