import type { ViewProps } from 'react-native';

import { LumetraContainer } from '../../components/container';

/** The surface of the sheet's screens and pages. */
export const CustomView = (props: ViewProps) => (
  <LumetraContainer backgroundColor="globalUiOpacityWhite" {...props} />
);
