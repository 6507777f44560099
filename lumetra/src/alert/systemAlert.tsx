import { Alert, type AlertButton, type AlertOptions } from 'react-native';

export interface SystemAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options?: AlertOptions;
}

export const showSystemAlert = ({ title, message, buttons, options }: SystemAlert): void => {
  // An empty list would leave the alert without any way out.
  Alert.alert(title, message, buttons.length ? buttons : undefined, options);
};

/** The place in the app where alerts draw, for systems that have none of their own. */
export const AlertHost = () => null;
