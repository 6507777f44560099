import { LumetraHiddenButton, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { Screens } from '#/constants/AppConstantsIndex';
import { navigate } from '#/navigation/NavigationFunctions';

const PRESSES_TO_OPEN = 5;

/** An invisible area that opens the developer menu at every fifth press, in every build. */
export function DeveloperMenuArea() {
  const presses = useRef(0);
  const countPress = () => {
    presses.current += 1;
    if (presses.current % PRESSES_TO_OPEN === 0) navigate(Screens.DEVELOPER_MENU);
  };
  return <LumetraHiddenButton testID="developerMenuArea" onPress={countPress} style={styles.area} />;
}

const styles = StyleSheet.create({
  area: {
    alignSelf: 'center',
    width: scaleWidth(100),
    height: scaleWidth(36),
    marginBottom: scaleHeight(16),
  },
});
