import { ScrollView } from 'react-native';

import type { FormScrollViewProps } from './types';

// A browser keeps the focused field in view by itself.
export { Fragment as KeyboardProvider } from 'react';

export const FormScrollView = (props: FormScrollViewProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);

export const KeyboardSpacer = () => null;
