import { createStackNavigator } from '@react-navigation/stack';

import { Screens } from '#/constants/AppConstantsIndex';
import { DeveloperMenuScreen } from '#/screens/registry';

import { ActiveStack } from './ActiveStack';
import { MODAL_PRESENTATION_OPTIONS } from './cardTransitions';

const Stack = createStackNavigator();

export const RootStack = () => (
  <Stack.Navigator
    initialRouteName={Screens.ACTIVE_STACK}
    screenOptions={{ headerShown: false, gestureEnabled: true, cardOverlayEnabled: true }}
  >
    <Stack.Screen name={Screens.ACTIVE_STACK} component={ActiveStack} />
    <Stack.Group screenOptions={MODAL_PRESENTATION_OPTIONS}>
      <Stack.Screen name={Screens.DEVELOPER_MENU} component={DeveloperMenuScreen} />
    </Stack.Group>
  </Stack.Navigator>
);
