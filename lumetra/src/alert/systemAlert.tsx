import { Alert, type AlertButton, type AlertOptions } from 'react-native';

export interface SystemAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options?: AlertOptions;
}

export const showSystemAlert = ({ title, message, buttons, options }: SystemAlert): void =>
  Alert.alert(title, message, buttons, options);

/** The place in the app where alerts draw, for systems that have none of their own. */
export const AlertHost = () => null;
