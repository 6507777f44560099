import { Alert, type AlertButton, type AlertOptions } from 'react-native';

export interface SystemAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options?: AlertOptions;
}

export const showSystemAlert = ({ title, message, buttons, options }: SystemAlert): void => {
  // With an empty list the alert would have no button to close it.
  Alert.alert(title, message, buttons.length ? buttons : undefined, options);
};

/** Renders alerts on platforms without a system alert. */
export const AlertHost = () => null;
