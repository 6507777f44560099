import { jest } from '@jest/globals';
import { NativeModules } from 'react-native';

import { homeScreen } from '../support/homeScreen';

interface Node {
  props: { text?: string; clickActionData?: { uri: string } };
  children?: Node[];
}

const textsOf = ({ props, children = [] }: Node): string[] =>
  props.text ? [props.text] : children.flatMap(textsOf);

// Only the native module is replaced: the library itself turns the layout into its tree.
NativeModules.AndroidWidget = {
  getWidgetInfo: async (widgetName: string) => [{ widgetName, widgetId: 1, width: 320, height: 180 }],
  drawWidgetById({ light }: { light: Node }) {
    homeScreen.widget = { texts: textsOf(light), link: light.props.clickActionData?.uri };
  },
};

module.exports = jest.requireActual('react-native-android-widget');
