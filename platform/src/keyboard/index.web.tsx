import { ScrollView, type ViewStyle } from 'react-native';

import type { FormScrollViewProps } from './types';

// A browser keeps the focused field in view by itself.
export { Fragment as KeyboardProvider } from 'react';

/** A browser scrolls only until the text is in view. This is the room for the field's frame and a message below it. */
const FIELD_MARGIN = { scrollPaddingBottom: 48 } as ViewStyle;

export const FormScrollView = ({ style, ...props }: FormScrollViewProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={[FIELD_MARGIN, style]} {...props} />
);

export const KeyboardSpacer = () => null;
