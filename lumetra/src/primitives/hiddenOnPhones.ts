import { Platform, type ViewProps } from 'react-native';

/**
 * Props that hide a view and its content from a phone's screen reader.
 * A browser gets none: there `aria-modal` and `inert` do this, and also keep the keyboard focus out.
 */
export const hiddenOnPhones = (isHidden: boolean): ViewProps =>
  Platform.OS === 'web' ? {} : { 'aria-hidden': isHidden, collapsable: false };
